/*
 * Checks a list view that shows the running features as animated items. The test class is itself
 * the content provider: the view gets three features from it and registers a callback, which the
 * tests call to report features that come and go. Wait moves the game time on, and Seen then gives
 * the features whose items have fully appeared, in the order of the pool.
 */
namespace Tests.Features;

public sealed class FeaturesHUDViewTests : IDisposable, IFeatureContentProvider
{
    readonly GameLoop _loop = new();
    readonly FeatureContentTuple[] _running = [.. Enumerable.Range(0, 3).Select(_ => new FeatureContentTuple(Calendar.Schedule(), new Prizes()))];
    readonly FeaturesHUDView _list = new();
    Action<FeatureContentTuple, bool> _report = null!;

    public FeaturesHUDViewTests()
    {
        Scene.Current.Add(_list).FeatureItemPool.SetPrefabProvider(_ => Item);
        _list.Init(this);
        _list.Show(default);
        Wait(1);
    }

    FeatureContentTuple[] Seen => [.. _list.FeatureItemPool.GetItemViews().Where(IsSeen).Select(view => view.GetItem())];

    public void Dispose() => _loop.Dispose();

    IEnumerable<FeatureContentTuple> IFeatureContentProvider.GetFeatureContent() => _running;

    void IFeatureContentProvider.RegisterOnFeatureAvailableChanged(Action<FeatureContentTuple, bool> action) => _report += action;

    /// <summary>
    /// Reporting a feature that already stands there adds no second item, and a repeated removal
    /// changes nothing.
    /// </summary>
    [Fact]
    public void Each_running_feature_stands_there_once()
    {
        _report(_running[0], true);
        _report(_running[1], false);
        _report(_running[1], false);
        Wait(0.4f);
        Assert.Equal([_running[0], _running[2]], Seen);

        // A new period begins while the item of the old one is still leaving.
        _report(_running[0], false);
        // The returning feature gets a new item at the end, so the order turns from 0, 2 into 2,
        // 0.
        _report(_running[0], true);
        Wait(0.4f);
        Assert.Equal([_running[2], _running[0]], Seen);
        Assert.Equal(2, _list.FeatureItemPool.GetItemViews().Count);
    }

    [Fact]
    public void It_goes_when_its_last_item_has_gone_unless_it_is_shown_again()
    {
        _list.Hide(default).Forget();
        // The two waits bracket the end of the leaving animation: still active after 0.36 s,
        // inactive after 0.42 s.
        Wait(0.36f);
        Assert.True(_list.Active);
        Wait(0.06f);
        Assert.False(_list.Active);

        _list.Show(default);
        _list.Hide(default).Forget();
        // The last Show must win over the Hide still under way.
        _list.Show(default);
        Wait(1);
        Assert.Equal(_running, Seen);
    }

    /// <summary>
    /// An item in mid-animation has a scale or an alpha other than 1 and is left out.
    /// </summary>
    static bool IsSeen(Node2D view) => view.Shown && view.Children[0] is Node2D { Alpha: 1, Scale.X: 1 };

    static Node Item()
    {
        var face = new Node2D();
        return new FeatureHUDItemView
        {
            VisibleStateChanger = new(new SetScaleStateSwitcher(face, Vector2.Zero, Vector2.One)),
            RemovedStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(face, 1, 0)),
            Children = [face],
        };
    }

    void Wait(float seconds) => new Player(_loop).Wait(seconds);

    sealed record Prizes(string ContentId = "race", string TypeName = "Race", bool IsUnlocked = true) : IFeatureContent;
}
