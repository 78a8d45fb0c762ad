/*
 * Builds four gallery pages that set buttons, tool buttons, toggles, sliders and tabs side by side
 * in various colours and states. Three of them hand their rows to Page, which centres them in one
 * column, while SwitchesAndSliders lays its controls on a card of the same width. Nothing is kept
 * between calls: each call builds a new tree of nodes.
 */
namespace Gallery.Samples;

/// Everything that can be pressed.
static class ButtonSamples
{
    public static Node2D Colours() => Page(
        [.. new[] { ("Fly!", Hues.Play), ("Claim", Hues.Go), ("Ask", Hues.Info), ("Get gold", Hues.Gold), ("Repair", Hues.Alert), ("Cancel", Hues.Paper) }
            .Select(it => new PushButton(it.Item1, it.Item2) { Width = Sizes.ButtonWidth })]);

    /// <summary>
    /// The width stays the same while the content varies, so the third button shows how a text
    /// without enough room is treated.
    /// </summary>
    public static Node2D StatesAndNotes() => Page(
        new PushButton("Help", Hues.Go) { Note = "150", Width = Sizes.ButtonWidth },
        new PushButton("Not now", Hues.Play) { Enabled = false, Width = Sizes.ButtonWidth },
        new PushButton("A text that is far too long for its button", Hues.Info) { Width = Sizes.ButtonWidth },
        new PushButton("Small", Hues.Go) { Size = new(280, Sizes.SmallButton) });

    public static Node2D Tools()
    {
        var balloon = new ToolButton(Picture.Shipped("balloon"), Hues.Event);
        // The count goes in through a method of the badge, which an object initializer cannot
        // call, so the balloon is built ahead of the page.
        balloon.Badge.SetNotification(3);
        return Page(
            new Row(Gaps.M)
            {
                Justify = Align.Center,
                Children = [balloon, new ToolButton(Picture.Shipped("trophy"), Hues.Event), new ToolButton(Icons.Shield) { Enabled = false }]
            },
            new Row(Gaps.M)
            {
                Justify = Align.Center,
                Children = [new MarkButton(Mark.Back), new MarkButton(Mark.On), new MarkButton(Mark.Help),
                new MarkButton(Mark.More), new MarkButton(Mark.Close)]
            });
    }

    public static Node2D SwitchesAndSliders() => new Card(Gaps.L)
    {
        Anchor = Anchor.Center,
        Width = 900,
        Children =
        [
            new Row(Gaps.M) { Children = [new AnimatedToggle { On = true }, new AnimatedToggle(), new Field("Write here") { Grow = 1 }] },
            new SlideBar { Value = 0.6f },
            new SlideBar { Value = 0.3f, Enabled = false },
            new Tabs("Offers", "Films", "Top up", "Today"),
        ],
    };

    static Column Page(params Node2D[] rows) => new(Gaps.L) { Anchor = Anchor.Center, Width = 900, Children = rows };
}
