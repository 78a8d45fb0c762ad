namespace Tallymar.Hud;

/// A plain list of features, one below the other. What ends stays until the list is filled anew; the home screen has columns of its own.
public sealed class FeatureHUDContainer : Column
{
    IFeatureContentProvider? _featureContentProvider;

    public FeatureHUDContainer(PrefabSource templates) : base(Gaps.S) => FeatureViewPool = new(this, templates);

    public ClickableMultiTypeItemViewPool<BaseFeatureHUDItemView, FeatureContentTuple> FeatureViewPool { get; }

    public void Init(IFeatureContentProvider featureContentProvider)
    {
        if (_featureContentProvider != featureContentProvider)
            featureContentProvider.RegisterOnFeatureAvailableChanged(OnFeatureAvailableChanged);
        _featureContentProvider = featureContentProvider;
        FeatureViewPool.GetItemViews(featureContentProvider.GetFeatureContent());
    }

    public void OnFeatureAvailableChanged(FeatureContentTuple feature, bool active)
    {
        if (active && Alive)
            FeatureViewPool.GetNewItemView(feature);
    }
}
