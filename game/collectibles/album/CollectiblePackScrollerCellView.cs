namespace Wendlow;

/// A city in the album's list.
public sealed class CollectiblePackScrollerCellView : ScrollerCellView<ICollectiblePackItemConfig>, IClickableItemView
{
    Action<IClickableItemView>? _onClickAction;

    public CollectiblePackScrollerCellView(ItemVisualsHandle? rewards)
    {
        CollectiblePackEconomyItemView = Add(new CollectiblePackEconomyItemView(rewards));
        CollectiblePackEconomyItemView.RegisterCallback(_ => Guard.CallAll(_onClickAction, this));
    }

    public CollectiblePackEconomyItemView CollectiblePackEconomyItemView { get; }
    public new int Index { get; private set; }

    public override void Init(ICollectiblePackItemConfig? data, int index)
    {
        if (data == null)
            return;
        Index = index;
        CollectiblePackEconomyItemView.Init(Wallet.Economy, data);
        if (WendlowManager.Progression.PossiblePaths().OfType<CityConfig>().FirstOrDefault(city => city.CityCollectibles == data) is not { } home)
            return;
        CollectiblePackEconomyItemView.CityName = home.CityName;
        CollectiblePackEconomyItemView.SetSouvenirSlider(home.SouvenirItemConfigs, Wallet.Economy);
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public void UnregisterCallback() => _onClickAction = null;
}
