namespace Wendlow;

/// Dresses the button beside the roll button: which pass the player holds, and how long its season goes on.
public sealed class RollButtonView : Node2D
{
    readonly StateChanger<PassTierType> _passStateChanger;
    readonly IItemFactory[] _passes;

    public RollButtonView(ToolButton button, EconomyAssets items)
    {
        _passes = [items.GoldPass, items.DiamondPass, items.GoldToDiamondPass];
        Time = Add(HUDButton.CountdownChip(PassTimerText));
        Time.Offset = new(0, Sizes.Tool - HUDButton.FullHeight);
        _passStateChanger = new(
            new SetColorStateSwitcher(() => button.Tone, tone => button.Tone = tone, Hues.Info, Hues.Gold, Hues.Event),
            new SetImageStateSwitcher(button.Find<Image>()!, Icons.TravelPass, Icons.GoldPass, Icons.DiamondPass));
    }

    public Chip Time { get; }
    public TimerText PassTimerText { get; } = new();
    public EventFeatureController? EventFeatureController { get; set; }
    public PassTierType Tier => _passStateChanger.CurrentState;

    public void Init()
    {
        var economy = EconomyManager.Instance.Economy;
        foreach (var pass in _passes)
            economy.UnregisterTypedItemUpdatedCallback(pass, Refresh);
        foreach (var pass in _passes)
            economy.RegisterTypedItemUpdatedCallback(pass, Refresh);
        Refresh(null, null);
    }

    public void Refresh(IEconomyItem? item, IItemFactory? factory)
    {
        _passStateChanger.SetState(WendlowUserDataManager.GetPassTierType());
        foreach (var tuple in EventFeatureController?.GetActiveFeatures() ?? [])
            if (tuple is { TypeName: TravelPassEventContent.StoredName, Feature: IPeriodConfig season })
            {
                Time.Active = true;
                PassTimerText.Init(season.EndTime(OlvixApi.AssumedBackendTime));
            }
    }
}
