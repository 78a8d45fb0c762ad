namespace Vistrel;

/// The features that run, one below the other. They come and go one shortly after the other.
public class FeaturesHUDView : View
{
    readonly HashSet<BaseFeatureHUDItemView> _leaving = [];
    readonly Newest _changes = new();
    IFeatureContentProvider? _provider;
    bool _showing;

    public FeaturesHUDView(PrefabSource? templates = null) => FeatureItemPool = new(Add(new FeatureHUDItemPrioritySorter(Gaps.S)), templates);

    public ClickableMultiTypeItemViewPool<BaseFeatureHUDItemView, FeatureContentTuple> FeatureItemPool { get; }

    /// In seconds.
    public float TransitionDuration { get; init; } = 0.3f;

    /// Seconds from one item's start to the next one's.
    public float OffsetBetweenItems { get; init; } = 0.03f;

    IEnumerable<BaseFeatureHUDItemView> Staying => FeatureItemPool.GetItemViews().Where(view => !_leaving.Contains(view));

    public void Init(IFeatureContentProvider featureContentProvider)
    {
        if (featureContentProvider != _provider)
            featureContentProvider.RegisterOnFeatureAvailableChanged(OnFeatureAvailableChanged);
        _provider = featureContentProvider;
        _leaving.Clear();
        foreach (var view in FeatureItemPool.GetItemViews(featureContentProvider.GetFeatureContent()))
            view.SetRemoveState(false);
        if (_showing)
            SetItemsVisible(true);
    }

    public override Task Show(CancellationToken token)
    {
        Active = true;
        SetItemsVisible(true);
        return Task.CompletedTask;
    }

    public override async Task Hide(CancellationToken token)
    {
        var wanted = SetItemsVisible(false);
        await Game.Seconds(FeatureItemPool.GetItemViews().Count * OffsetBetweenItems + TransitionDuration, token);
        if (wanted())
            Active = false;
    }

    public void OnFeatureAvailableChanged(FeatureContentTuple tuple, bool active)
    {
        bool Shows(BaseFeatureHUDItemView view) => ReferenceEquals(view.GetItem().Feature, tuple.Feature);

        if (!active)
        {
            if (Staying.FirstOrDefault(view => !view.Alive || Shows(view)) is { } over)
                RemoveItemView(over).Forget();
        }
        else if (Staying.FirstOrDefault(Shows) is { } known)
            known.Init(tuple);
        else if (FeatureItemPool.GetNewItemView(tuple) is { } added)
        {
            // The view may have left the list with an earlier item, and still look so.
            added.SetRemoveState(false);
            added.SetVisibleState(true);
        }
    }

    /// Goes on when the list is hidden meanwhile, or the item would stay for good.
    public async Task RemoveItemView(BaseFeatureHUDItemView itemView)
    {
        _leaving.Add(itemView);
        itemView.SetVisibleState(false);
        itemView.SetRemoveState(true);
        await Game.Seconds(TransitionDuration, Game.RunToken);
        if (_leaving.Remove(itemView))
            FeatureItemPool.GiveBack(itemView);
    }

    /// What it returns tells at any time whether nothing else has been asked of the list since.
    Func<bool> SetItemsVisible(bool visible)
    {
        _showing = visible;
        foreach (var (place, view) in Staying.Index())
            view.SetVisibleState(visible, place * OffsetBetweenItems);
        return _changes.Begin(this);
    }
}
