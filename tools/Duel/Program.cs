using System.Diagnostics;
using System.Globalization;
using Google.Protobuf;
using Kx.Battle;
using Protobuf;

var options = new Options(args);
if (options.Table is { } seeds)
{
    DuelTable.Print(seeds);
    return 0;
}

var services = GameContent.NewServices();
FightSave? save = options.Replay is { } file ? FightSave.Parser.ParseFrom(File.ReadAllBytes(file)) : null;
using var duel = new Duel(services, save != null ? Recording.Stage(services, save) : Duel.Stage(services, options.Seed, Options.Left, Options.Right));
var watch = Stopwatch.StartNew();
duel.Begin(save);
duel.Run(save?.EndFrame ?? int.MaxValue);
watch.Stop();
if (options.Record is { } target) File.WriteAllBytes(target, ProtoConvertUtil.SaveFight(duel.World).ToByteArray());

var result = duel.World.Result;
Console.WriteLine($"result {result.resultType}{(result.isOverTime ? " by time" : "")}");
Console.WriteLine($"frames {duel.World.FrameId}");
Console.WriteLine($"hash {duel.Hash:x16}");
Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"speed {duel.World.FrameId / watch.Elapsed.TotalSeconds:0} frames/s"));
return 0;
