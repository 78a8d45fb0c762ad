/*
 * Shows the landmark view at its stages, the introduction, the entry price, and the pins and tags
 * on tiles. Begin starts a journey and returns the first sight of the first city. Run and Intro
 * fill a view with it and play their step from an OnShown node, after layout.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What lies over the board on the way to a landmark, and the bubbles of the tiles.
static class LandmarkSamples
{
    /// <summary>
    /// The progress is set before Show, so the view comes in with 4 of 10 already in place.
    /// </summary>
    public static Node2D Waiting() => Run(view =>
    {
        view.UpdateProgress(4, 10);
        view.ShowLandmarkInfo(true);
        return view.Show(default);
    });

    public static Node2D Splash() => Run(view => view.ShowSplashAnimation(default));

    public static Node2D Checkpoint() => Run(view => view.ShowCheckpointAnimation(default));

    public static Node2D Completed() => Run(view => view.HideCompleted(default));

    public static Node2D Welcome() => Intro(taps: 0);

    public static Node2D Facts() => Intro(taps: 1);

    public static Node2D Entry()
    {
        var assets = new Assets();
        var landmark = Begin(assets);
        var view = new LandmarkEntryView(assets.Items.RowVisuals);
        view.Init(landmark.Visuals.GetName(1), assets.Items.Cash.Create(500), Wallet.Economy);
        return view;
    }

    public static Node2D PinsAndTags()
    {
        var assets = new Assets();
        var picture = Begin(assets).Visuals.Icon;
        // Only this pin is unlocked. The harbour beside it stays as it was built, so both states
        // can be compared.
        var open = new LandmarkItemView("Centre", picture);
        open.SetUnlocked(true);
        var tag = new BaseWorldspaceUnlockItemView(BoardGameTileType.Chance, assets.Items.RowVisuals) { Offset = new(0, -500) };
        tag.Init(new(assets.Items.Cash.Create(250), default, 1), Wallet.Economy, new());
        tag.SetTitle("Chance");
        var hidden = new HiddenTileItemView { VisualsHandle = assets.Items.RowVisuals };
        // Two different Init calls are needed: the first gives the prize, the second the area of
        // the tile.
        hidden.Init(assets.Items.Dice.Create(1));
        hidden.Init(new() { X = 4, Y = 13, Width = 2, Height = 2 }, new(100));
        // The tag becomes visible and gets its focus only when it stands in the window.
        return new OnShown(() =>
        {
            tag.SetVisible(true);
            tag.SetFocus(true);
        })
        {
            Children = [new Row(Gaps.L) { Anchor = Anchor.Center, Children = [new LandmarkItemView("Harbour", picture), open] }, tag, hidden],
        };
    }

    /// <summary>
    /// Call this before reading Wallet.Economy. The city needs at least one sight.
    /// </summary>
    static SightsItemConfig Begin(Assets assets) => Journey.Begin(GameContent.Shipped.Cities[0], assets: assets).SightItems[0];

    /// <summary>
    /// Takes the step as a function, because the view exists only in here. Its task is let go, so a
    /// step may run on after the callback returns.
    /// </summary>
    static Node2D Run(Func<LandmarkView, Task> play)
    {
        var assets = new Assets();
        var landmark = Begin(assets);
        var view = new LandmarkView(assets);
        view.Init(Wallet.Economy, landmark, null);
        return new OnShown(() => play(view).Forget()) { Children = [view] };
    }

    static Node2D Intro(int taps)
    {
        var look = Begin(new()).Visuals;
        var view = new DialogView();
        // Five equal pages, so that one tap still leaves text to come.
        view.Init([.. Enumerable.Repeat("It was meant to stand for twenty years only, and was saved because it made such a good mast for the radio.", 5)],
            look.GetName(0), look.Icon);
        return new OnShown(() =>
        {
            // With 0 taps the loop is skipped and the first page stays. The taps do not wait for
            // each other.
            for (var i = 0; i < taps; i++)
                view.Continue(default).Forget();
        })
        {
            Children = [view],
        };
    }
}
