/*
 * Shows tooltips, reward toasts and floating texts next to the buttons that call them up. Pointing
 * and Floating each make a button whose click shows its message, and Buttons presses them all once
 * when the page appears. The handlers are attached before that, so every message is visible
 * without a tap.
 */
using Tallymar;

namespace Gallery.Samples;

/// Small messages that point at something. Each button shows its own again.
static class ToastSamples
{
    const string Long = "A shield saves you from one wrong answer. You get a new one every few hours, and you can hold <b>three</b> at a time.";

    public static Node2D Tooltips() => Buttons(
        Pointing(new TooltipToast(), new(-440, 700), (toast, at) => toast.Init("Hi", at, up: true)),
        Pointing(new TooltipToast(), new(440, 400), (toast, at) => toast.Init("Ends in two days", at, up: false)),
        Pointing(new TooltipToast(), new(100, 150), (toast, at) => toast.Init(Long, at, up: true, timed: true)),
        Pointing(new TooltipToast(), new(-300, -600), (toast, at) => toast.Init(Long, at, Icons.Shield)));

    public static Node2D Rewards()
    {
        var (items, _) = ItemSamples.Open();
        // Cash appears twice, 12,500 and 500, so that merging has something to join: 13,000 in one
        // entry. The three toasts below get one item, these four, and eight.
        IEconomyItem[] few = [items.Cash.Create(12_500), items.Dice.Create(20), items.Cash.Create(500), items.ShieldItemConfig.Create(1)];
        return Buttons(
            Pointing(new EconomyItemToast(items.RowVisuals), new(440, 550), (toast, at) => toast.Init(few.Take(1), at, up: false, "Reward")),
            Pointing(new EconomyItemToast(items.RowVisuals), new(-400, 300), (toast, at) => toast.Init(few, at, up: true, mergeRewards: true)),
            Pointing(new EconomyItemToast(items.RowVisuals), new(0, -600), (toast, at) => toast.Init([.. few, .. few], at, up: false, "Reward")));
    }

    public static Node2D FloatingTexts()
    {
        // The shared manager is initialised before any tooltip is made or button pressed.
        ToolTipManager.Instance.Init(new());
        var tooltip = new SimpleTooltip("Help all locals to earn the ticket.") { Anchor = Anchor.Center, Width = 520, Offset = new(0, -560) };
        // The first cut ends exactly after the first sentence, at 41 characters; the second stops
        // at 80, before the bold tag. Both lengths depend on the wording of Long.
        var view = Buttons(Floating("Copied!", new(0, 500)), Floating(Long[..41], new(440, 100)), Floating(Long[..80], new(-300, -300)));
        // Added afterwards because Buttons accepts only tool buttons.
        view.Add(tooltip).Show();
        return view;
    }

    static ToolButton Floating(string text, Vector2 place)
    {
        var button = new ToolButton(Icons.Gift) { Anchor = Anchor.Center, Offset = place };
        button.Clicked += () => button.Explain(text, rise: 150);
        return button;
    }

    /// <summary>
    /// The toast is a child of its button and is reused: every click runs init again with the
    /// button's current world position, then shows it. The type parameter lets each caller use the
    /// Init of its own kind of toast.
    /// </summary>
    static ToolButton Pointing<T>(T toast, Vector2 place, Action<T, Vector3> init) where T : Toast
    {
        var button = new ToolButton(Icons.Gift) { Anchor = Anchor.Center, Offset = place, Children = [toast] };
        button.Clicked += () =>
        {
            init(toast, button.WorldPosition);
            toast.Show(default).Forget();
        };
        return button;
    }

    static OnShown Buttons(params ToolButton[] buttons) => new(() => Array.ForEach(buttons, button => button.Press())) { Children = buttons };
}
