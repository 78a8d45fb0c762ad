/*
 * Shows a list of timed features with a button that ends and restarts the first of them. The
 * nested Features class plays the provider: the list receives it in Init, and a click on the
 * button makes it report a change to whoever has registered. Item builds the view for one entry
 * and gives it the animations for coming and going.
 */
namespace Gallery.Samples;

/// What runs for a time, listed at the edge of the screen.
static class FeatureSamples
{
    public static Node2D ComingAndGoing()
    {
        var features = new Features();
        var list = new FeaturesHUDView { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -Sizes.Balances), Width = Sizes.Tool };
        // The outer lambda takes the content and returns a factory for its view. TypeName doubles
        // as the name of the picture here, so it has to match a shipped picture. The pool learns
        // this before Init and Show can need an item.
        list.FeatureItemPool.SetPrefabProvider(content => () => Item(content.TypeName));
        list.Init(features);
        var toggle = new PushButton("End or begin the race", Hues.Event) { Anchor = Anchor.Center, Width = Sizes.ButtonWidth };
        toggle.Clicked += features.ToggleFirst;
        return new OnShown(() => list.Show(default)) { Children = [list, toggle] };
    }

    static FeatureHUDItemView Item(string picture)
    {
        var face = new Image(Picture.Shipped(picture)) { Size = new(Sizes.Tool), DieCut = true, Anchor = Anchor.Center };
        return new()
        {
            Size = new(Sizes.Tool),
            VisibleStateChanger = new(new SetScaleStateSwitcher(face, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutBack }),
            RemovedStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(face, 1, 0)),
            Children = [face],
        };
    }

    sealed record Content(string TypeName, string ContentId = "", bool IsUnlocked = true) : IFeatureContent;

    sealed class Features : IFeatureContentProvider
    {
        readonly FeatureContentTuple[] _all =
            [.. new[] { "racing-car", "trophy", "wrapped-gift" }.Select(picture => new FeatureContentTuple(new TimedFeatureSchedule(), new Content(picture)))];

        /// <summary>
        /// Null until someone registers, which is why ToggleFirst invokes it conditionally.
        /// </summary>
        Action<FeatureContentTuple, bool>? _changed;
        bool _firstRuns = true;

        /// <summary>
        /// Returns all three entries whether the first one runs or not; its state travels only
        /// through the callback.
        /// </summary>
        public IEnumerable<FeatureContentTuple> GetFeatureContent() => _all;

        public void RegisterOnFeatureAvailableChanged(Action<FeatureContentTuple, bool> action) => _changed += action;

        public void ToggleFirst()
        {
            // The flag flips before the call, so the first click reports false, the second true.
            _firstRuns = !_firstRuns;
            _changed?.Invoke(_all[0], _firstRuns);
        }
    }
}
