using System.Reflection;
using Xunit;

/// <summary>Each method of <see cref="Before"/> is compared with the one of the same name in <see cref="After"/>.</summary>
public class CodeDigestsTests
{
    static string DigestOf(Type type, string method) => new CodeDigests().Of([type.GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!]);

    [Theory]
    [InlineData(nameof(Before.Same)), InlineData(nameof(Before.SameWithLambdas))]
    public void TheSameCodeKeepsItsDigest(string method) => Assert.Equal(DigestOf(typeof(Before), method), DigestOf(typeof(After), method));

    [Theory]
    [InlineData(nameof(Before.Called)), InlineData(nameof(Before.Swapped)), InlineData(nameof(Before.InALambda)), InlineData(nameof(Before.InAList))]
    [InlineData(nameof(Before.FirstValue)), InlineData(nameof(Before.Replaced)), InlineData(nameof(Before.Property)), InlineData(nameof(Before.Text))]
    public void WhatACodeUsesChangesItsDigest(string method) => Assert.NotEqual(DigestOf(typeof(Before), method), DigestOf(typeof(After), method));

    static class Before
    {
        static class Sizes { public static readonly double Full = 4; }
        static double Half(double size) => size / 2;
        static double Tenth(double size) => size / 10;
        abstract class Sign { public abstract double Size { get; } }
        sealed class Arrow : Sign { public override double Size => 1; }
        record Place(double X) { public double Y => X + 1; }

        internal static double Same() => Half(8) * new[] { 1, 2, 3 }.Sum();
        internal static double SameWithLambdas() => new[] { 1, 2 }.Sum(one => one * 2.0);
        internal static double Called() => Tenth(8);
        internal static double InALambda() => new[] { 1, 2 }.Sum(one => one * 3.0);
        internal static int[] InAList() => [1, 2, 3, 4, 5, 6];
        internal static double FirstValue() => Sizes.Full;
        internal static double Swapped() => Half(1) - Tenth(1);
        internal static double Replaced() => ((Sign)new Arrow()).Size;
        internal static object Property() => new Place(1);
        internal static string Text() => "#FF0000";
    }

    /// <summary>Its other members come in another order, which doesn't matter.</summary>
    static class After
    {
        internal static double New() => new[] { 1, 2 }.Max(one => one * 7.0);
        internal static double SameWithLambdas() => new[] { 1, 2 }.Sum(one => one * 2.0);
        internal static double Same() => Half(8) * new[] { 1, 2, 3 }.Sum();
        internal static double Called() => Tenth(8);
        internal static double InALambda() => new[] { 1, 2 }.Sum(one => one * 3.5);
        internal static int[] InAList() => [1, 2, 3, 4, 5, 7];
        internal static double FirstValue() => Sizes.Full;
        internal static double Swapped() => Tenth(1) - Half(1);
        internal static double Replaced() => ((Sign)new Arrow()).Size;
        internal static object Property() => new Place(1);
        internal static string Text() => "#FF0001";

        static double Half(double size) => size / 2;
        static double Tenth(double size) => size / 11;
        static class Sizes { public static readonly double Full = 5; }
        abstract class Sign { public abstract double Size { get; } }
        sealed class Arrow : Sign { public override double Size => 2; }
        record Place(double X) { public double Y => X + 2; }
    }
}
