namespace Gallery.Samples;

/// What tutorials show.
static class TutorialSamples
{
    const string LongText =
        "Hilf den Einheimischen mit deinem Geld, und sie schenken dir eine Fahrkarte in die nächste Stadt deiner großen Reise um die Welt.";

    public static Node2D ArrowDown() => Pointing(ArrowDirection.Down, new(0.5f, 0.7f));

    public static Node2D ArrowUp() => Pointing(ArrowDirection.Up, new(0.5f));

    public static Node2D ArrowRight() => Pointing(ArrowDirection.Right, new(0.2f, 0.5f));

    public static Node2D Bubble() => Overlay((overlay, _) =>
    {
        overlay.Cover.Display(default(Rect));
        overlay.Text.Init(LongText, continueEnabled: true, continueImageEnabled: true);
        overlay.Text.InitCharacterImage(Picture.Shipped("woman-pilot"), 0).Forget();
        overlay.Text.Show(default).Forget();
    });

    public static Node2D Popup() => new OnboardingView("Ticket to Rome", new Explanation(Icons.Ticket, LongText));

    public static Node2D HowToPlay()
    {
        var view = new HowToPlayView("How to play",
            new(Icons.Dice, "Roll."), new(Icons.Knowledge, "Answer questions on your way."), new(Icons.Ticket, LongText));
        foreach (var page in view.Pages)
            page.Init(view);
        view.Pages[0].Kill(toNext: true);
        view.Pages[1].Activate(null);
        return view;
    }

    static Node2D Pointing(ArrowDirection direction, Vector2 anchor) => Overlay((overlay, button) =>
    {
        overlay.Arrow.SetArrowDirection(direction, anchor);
        overlay.Arrow.Display(button);
    });

    static Node2D Overlay(Action<OnboardingOverlay, Node2D> show)
    {
        var overlay = new OnboardingOverlay();
        var button = new PushButton("Roll", Hues.Play) { Anchor = Anchor.Center, Width = Sizes.ButtonWidth, Offset = new(0, -400) };
        Game.NextFrame().ContinueWith(_ => show(overlay, button), TaskContinuationOptions.ExecuteSynchronously).Forget();
        return new Node2D { Children = [button, overlay] };
    }
}
