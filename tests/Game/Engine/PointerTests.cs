/*
 * Sends made-up pointer, key and text input through the engine and checks which controls react.
 * Input is queued through the host or FakePointer and takes effect when the host steps, so several
 * events set before one step belong to the same frame. The tests cover clicks and drags, what lies
 * in front of what, fingers that lose their target, keys bound to objects and the typing into
 * fields. Controls sit on the inherited canvas, and those added later lie in front of those added
 * before.
 */
using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class PointerTests : Screen
{
    /// <summary>
    /// Keeps its own list per instance, unlike the shared Recorder of the namespace, whose name it
    /// hides within this class.
    /// </summary>
    sealed class Recorder : Component, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag, IPointerEnter, IPointerExit
    {
        public readonly List<string> Seen = [];
        public void OnPointerDown(PointerEvent e) => Seen.Add("down");
        public void OnPointerUp(PointerEvent e) => Seen.Add("up");
        public void OnPointerClick(PointerEvent e) => Seen.Add("click");
        public void OnBeginDrag(PointerEvent e) => Seen.Add("begin");
        /// <summary>
        /// Repeated drags become one entry, so the number of frames doesn't matter. Looking at the
        /// last entry needs a list that isn't empty, which holds because down and begin come first.
        /// </summary>
        public void OnDrag(PointerEvent e) { if (Seen[^1] != "drag") Seen.Add("drag"); }
        public void OnEndDrag(PointerEvent e) => Seen.Add("end");
        public void OnPointerEnter(PointerEvent e) => Seen.Add("enter");
        public void OnPointerExit(PointerEvent e) => Seen.Add("exit");
    }

    [Fact]
    public void APressReleasedOverTheControlClicksAndOneReleasedElsewhereDoesNot()
    {
        var seen = Add<Image>("Pad", Vector2.Zero, new(200, 200)).Object.AddComponent<Recorder>().Seen;
        Host.Click("Pad");
        Assert.Equal("enter down up click", string.Join(' ', seen));
        seen.Clear();
        Host.PointerDown("Pad");
        Host.Step();
        FakePointer.Move(new(5, 5));
        FakePointer.Up();
        Host.Step();
        // No second enter appears, as the pointer had stayed on the pad since the click. The
        // release belongs to the pad that was pressed, but the pointer is elsewhere by then, so up
        // and end arrive without a click.
        Assert.Equal("down exit begin drag up end", string.Join(' ', seen));
    }

    /// <summary>
    /// Tells through IsHeld whether it has a finger at the moment. A held finger without a target
    /// can be given to such a control as a new press.
    /// </summary>
    sealed class HeldPad : Component, IHeldPointer, IPointerUp, IDrag
    {
        public int Presses, Drags;
        public bool IsHeld { get; private set; }

        public void OnPointerDown(PointerEvent e)
        {
            Presses++;
            IsHeld = true;
        }

        public void OnPointerUp(PointerEvent e) => IsHeld = false;

        public void OnDrag(PointerEvent e) => Drags++;

        /// <summary>
        /// A pad that is switched off gets no release it could count on, so it lets go here. Coming
        /// back with IsHeld still true, it would seem to have its finger already.
        /// </summary>
        protected override void OnDisable() => IsHeld = false;
    }

    [Fact]
    public void AFingerThatWaitsIsHandedOverWhenItsTargetHasGone()
    {
        var pad = Add<Image>("Pad", Vector2.Zero, new(200, 200)).Object.AddComponent<HeldPad>();
        var cover = AddButton("Cover", Vector2.Zero, new(200, 200));
        Host.PointerDown("Cover");
        Host.Step();
        Assert.Equal(0, pad.Presses);
        // The cover goes while the finger is down. The pad behind it then gets a press of its own,
        // although the finger never left the screen.
        cover.Object.SetActive(false);
        Host.Step();
        Host.Step();
        Assert.Equal(1, pad.Presses);

        pad.Object.SetActive(false);
        // Off and on again within one frame is enough to lose the finger, and the pad is pressed a
        // second time.
        pad.Object.SetActive(true);
        Host.Step();
        Assert.Equal(2, pad.Presses);
    }

    /// <summary>Many people double-click everything. Who closes a page like that must not press what lies behind its cross.</summary>
    [Fact]
    public void TheSecondHalfOfADoubleClickPressesNothingElse()
    {
        int behind = 0;
        AddButton("Behind", Vector2.Zero, new(100, 100)).Click.Add(() => behind++);
        var cross = AddButton("Cross", Vector2.Zero, new(100, 100));
        cross.Click.Add(() => cross.Object.SetActive(false));
        Host.Click("Cross");
        Host.Click("Behind");
        // The first click removed the cross, so this one hits the button behind it too soon after
        // and is swallowed.
        Assert.Equal(0, behind);
        Host.Step(0.5f);
        // After the pause, quick clicks in a row all count. Only a click that follows on another
        // target is held back, not fast clicking as such.
        for (int i = 1; i < 4; i++)
        {
            Host.Click("Behind");
            Assert.Equal(i, behind);
        }
    }

    [Fact]
    public void AClickShorterThanAFrameArrives()
    {
        int clicks = 0;
        AddButton("Ok", Vector2.Zero, new(100, 100)).Click.Add(() => clicks++);
        Host.PointerDown("Ok");
        Host.PointerUp();
        Host.Step();
        Assert.Equal(1, clicks);
        // Both edges are reported for the one frame, though the button is no longer held when the
        // frame looks at it.
        Assert.True(Input.WentDown() && Input.WentUp() && !Input.IsHeld());
    }

    [Theory]
    [InlineData("covered"), InlineData("hidden"), InlineData("group"), InlineData("canvas"), InlineData("masked"), InlineData("away")]
    public void WhatCannotBeSeenOrReachedIsNotHit(string how)
    {
        var holder = new SceneObject("Holder", Canvas.Transform, ui: true);
        var button = AddButton("Ok", Vector2.Zero, new(80, 80), holder.Transform);
        // The button can be reached at first, so a miss further down is due to the chosen case and
        // not to the setup.
        Assert.NotNull(FakePointer.Find("Ok"));
        switch (how)
        {
            case "covered": Add<Image>("Cover", Vector2.Zero, new(750, 1334)); break;
            case "hidden": holder.SetActive(false); break;
            case "group": holder.AddComponent<CanvasGroup>().BlocksPointer = false; break;
            case "canvas": holder.AddComponent<Canvas>().Enabled = false; break;
            case "masked":
                holder.AddComponent<Mask>();
                // The button stays active and on the canvas, but 200 units to the side it is
                // outside the area its holder lets through.
                button.Rect.AnchoredPosition = new(200, 0);
                break;
            case "away": button.Rect.AnchoredPosition = new(4000, 0); break;
        }
        Assert.Null(FakePointer.Find("Ok"));
        Assert.Throws<InvalidOperationException>(() => Host.PointerDown("Ok"));
    }

    [Fact]
    public void PicturesThatTakeNoPointerLetItThrough()
    {
        int clicks = 0;
        AddButton("Ok", Vector2.Zero, new(100, 100)).Click.Add(() => clicks++);
        Add<Image>("Shine", Vector2.Zero, new(750, 1334)).PointerTarget = false;
        Host.Click("Ok");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void TheTextBesideASwitchIsAPartOfIt()
    {
        var toggle = Add<Image>("Switch", Vector2.Zero, new(60, 60)).Object.AddComponent<Toggle>();
        var text = Add<Label>("Text", new(150, 0), new(200, 60));
        text.PointerTarget = false;
        // The label alone takes no pointer. Through LabelFor it can be hit, and what happens to it
        // goes to the toggle.
        text.Object.AddComponent<LabelFor>().Control = toggle;
        Host.Click("Text");
        Assert.True(toggle.IsOn);

        Host.PointerDown("Text");
        Host.Step();
        Assert.True(toggle.IsPressed);
        // Press and release happen on two different objects, but both count as the toggle, so this
        // is a full click and switches it off again.
        FakePointer.Move(FakePointer.Find("Switch")!.Value);
        Host.PointerUp();
        Host.Step();
        Assert.False(toggle.IsOn);
    }

    [Fact]
    public void AKeyPressesItsObjectWithAFingerOfItsOwn()
    {
        int clicks = 0;
        Add<Image>("Pad", new(0, 300), new(700, 400)).Object.AddComponent<Recorder>();
        AddButton("Prop", new(0, -300), new(100, 100)).Click.Add(() => clicks++);
        Input.BindKey("Q", "Prop");
        Host.PointerDown("Pad");
        Host.Step();
        FakePointer.Key("Q", down: true);
        Host.Step();
        // The pointer on the pad and the key on the button are two touches at once. Letting go of
        // the key clicks the button and leaves the other touch held.
        Assert.Equal(2, Input.Touches.Count);
        FakePointer.Key("Q", down: false);
        Host.Step();
        Assert.Equal(1, clicks);
        Assert.True(Input.IsHeld());
    }

    /// <summary>The window system reports buttons and keys as released then, although the player still holds them.</summary>
    [Fact]
    public void WhatIsHeldWhileTheWindowLosesTheFocusIsNotClicked()
    {
        int clicks = 0;
        AddButton("Buy", new(0, 300), new(100, 100)).Click.Add(() => clicks++);
        AddButton("Prop", new(0, -300), new(100, 100)).Click.Add(() => clicks++);
        Input.BindKey("Q", "Prop");
        Host.PointerDown("Buy");
        FakePointer.Key("Q", down: true);
        Host.Step();
        // Drops all that is held. The releases that come afterwards have no press to complete and
        // click nothing, while a fresh click works as before.
        Input.LetGo();
        Host.PointerUp();
        FakePointer.Key("Q", down: false);
        Host.Step();
        Assert.Equal(0, clicks);
        Host.Click("Buy");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AFingerThatAResizedWindowPutsElsewhereNeitherDragsNorClicks()
    {
        var pad = Add<Image>("Pad", Vector2.Zero, new(750, 1334)).Object.AddComponent<HeldPad>();
        int clicks = 0;
        AddButton("Buy", new(0, 300), new(100, 100)).Click.Add(() => clicks++);
        Host.PointerDown("Pad");
        Host.Step();
        // Shift puts the finger elsewhere without a movement. The pad gets a second press at the
        // new place instead of a drag over 100 pixels, and only the real move below counts as one.
        FakePointer.Shift(new(100, 100));
        Host.Step();
        Assert.Equal((2, 0), (pad.Presses, pad.Drags));
        FakePointer.Move(new(200, 100));
        Host.Step();
        Assert.Equal((2, 1), (pad.Presses, pad.Drags));
        Host.PointerUp();
        Host.PointerDown("Buy");
        Host.Step();
        // The finger still ends up over the button it pressed, one pixel from the middle. Even so,
        // a press that was shifted doesn't turn into a click.
        FakePointer.Shift(FakePointer.Find("Buy")!.Value + Vector2.One);
        Host.PointerUp();
        Host.Step();
        Assert.Equal(0, clicks);
    }

    /// <summary>A pressed button gets smaller, so that its edge is no longer below the finger.</summary>
    [Fact]
    public void APressOnTheEdgeOfAButtonClicks()
    {
        int clicks = 0;
        var button = AddButton("Ok", Vector2.Zero, new(200, 100));
        button.PressedScale = 0.9f;
        button.Click.Add(() => clicks++);
        var middle = FakePointer.Find("Ok")!.Value;
        // The length of the press varies from one to four frames, so the release meets the button
        // in different stages of getting smaller. Each round adds one click, which is why the
        // count equals frames.
        for (int frames = 1; frames < 5; frames++)
        {
            // Half the width is 100, and at a scale of 0.9 just 90. A finger at 97 is off the
            // small button but within its full size, which is what counts. At 103 it is outside
            // both.
            FakePointer.Down(middle + new Vector2(97, 0));
            for (int i = 0; i < frames; i++) Host.Step();
            Assert.True(button.IsPressed);
            FakePointer.Up();
            Host.Step();
            Assert.Equal(frames, clicks);
        }
        FakePointer.Down(middle + new Vector2(97, 0));
        Host.Step();
        FakePointer.Move(middle + new Vector2(103, 0));
        Host.Step();
        Assert.False(button.IsPressed);
    }

    [Fact]
    public void ADisabledButtonOrGroupDoesNotClick()
    {
        int clicks = 0;
        var button = AddButton("Ok", Vector2.Zero, new(100, 100));
        button.Click.Add(() => clicks++);
        button.Interactable = false;
        Host.Click("Ok");
        button.Interactable = true;
        // The group sits on the canvas, above the button in the tree, and switches off what is
        // below it without touching the button's own setting.
        var group = Canvas.Object.AddComponent<CanvasGroup>();
        group.Interactable = false;
        Host.Click("Ok");
        Assert.Equal(0, clicks);
        group.Interactable = true;
        Host.Click("Ok");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// A tap of a touchpad goes down and up between two frames. Neither it nor the second half of a double click may take away the keyboard again.
    /// </summary>
    [Fact]
    public void ATapThatOpensAFieldLeavesItTheKeyboard()
    {
        var field = Add<Image>("Name", Vector2.Zero, new(300, 60)).Object.AddComponent<InputField>();
        field.TextLabel = Add<Label>("Text", Vector2.Zero, new(280, 60), field.Transform);
        AddButton("Rename", new(0, 200), new(100, 100)).Click.Add(field.Focus);
        Host.PointerDown("Rename");
        Host.PointerUp();
        Host.Step();
        Assert.True(field.IsFocused);
        Host.Click("Rename");
        Host.Step();
        Assert.True(field.IsFocused);
        for (int i = 0; i < 60; i++) Host.Step();
        // Once the time of a double click is over, a press beside the field takes the keyboard
        // away. The test stops at the press, because the click on release would focus the field
        // again.
        Host.PointerDown("Rename");
        Host.Step();
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void AFieldTakesWhatIsTypedAndMayRefuseIt()
    {
        var field = Add<Image>("Name", Vector2.Zero, new(300, 60)).Object.AddComponent<InputField>();
        field.TextLabel = Add<Label>("Text", Vector2.Zero, new(280, 60), field.Transform);
        field.TextLabel.Align = TextAlign.Left;
        field.MaxLength = 4;
        // A returned '\0' refuses the character, anything else is what gets inserted. Digits are
        // dropped here and letters become capitals.
        field.CheckCharacter = (_, _, c) => char.IsDigit(c) ? '\0' : char.ToUpperInvariant(c);
        string ended = "";
        field.EndEdit.Add(t => ended = t);
        field.Submit.Add(t => ended += " and " + t);
        Host.Click("Name");
        FakePointer.Type("a1bcde");
        Host.Step();
        FakePointer.Key("Backspace", down: true);
        Host.Step();
        // Of "a1bcde" the 1 is refused and the e no longer fits into four characters. That leaves
        // ABCD, from which Backspace takes the D.
        Assert.Equal("ABC", field.Text);
        Assert.Equal("ABC", field.TextLabel.Text);

        // A click into the text moves the caret there.
        FakePointer.Down(FakePointer.PlaceOf(field.Object)!.Value - new Vector2(139, 0));
        FakePointer.Up();
        FakePointer.Type("x");
        Host.Step();
        Assert.Equal("XABC", field.Text);
        FakePointer.Key("Backspace", down: true);
        FakePointer.Key("End", down: true);
        Host.Step();

        Clipboard.Text = "\r\nde";
        foreach (bool down in new[] { true, false })   // a program that pastes is faster than a frame
        {
            FakePointer.Key("LeftControl", down);
            FakePointer.Key("V", down);
        }
        Host.Step();
        // Backspace removed the X and End moved the caret behind ABC. The pasted line break is
        // dropped, the d becomes D, and the e is over the limit.
        Assert.Equal("ABCD", field.Text);
        FakePointer.Key("Enter", down: true);
        Host.Step();
        // EndEdit sets the text and Submit appends to it, so this result also proves that EndEdit
        // is called first.
        Assert.Equal("ABCD and ABCD", ended);
        Assert.False(field.IsFocused);
    }
}
