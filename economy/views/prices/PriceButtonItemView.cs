namespace Tallymar;

/// A price on its button, as the game shows it: green for items and gifts, blue for a film, grey for what is too dear or not there yet.
/// What is too dear can still be pressed, so that the screen can say what is missing. The colour follows the balance.
public sealed class PriceButtonItemView : PriceItemView
{
    const string WatchTerm = "Watch", FreeAsUsual = "Free";

    readonly PriceButton _button = new();
    Economy? _followed;

    public PriceButtonItemView(ItemVisualsHandle visuals, float height = Sizes.SmallButton)
    {
        var time = _button.AddText();
        _button.Height = height;
        VisualsHandle = visuals;
        Button = _button;
        IconImage = _button.IconImage;
        AmountText = _button.PriceText;
        RewardedVideoAmountText = _button.AddText(size: 0.75f);
        RemainingTimeContent = time;
        SetRemainingTime = new TextSetRemainingTime(time);
        AvailableStateChanger = new(new SetButtonInteractable(_button, false, true) { Duration = 0 });
        // The time says it all.
        UnavailableTerm = "";
        Children = [_button];
    }

    public void Show(Economy economy, IEconomyItem price)
    {
        Init(economy, economy.GetFactory(price.TypeName)!);
        Init(price);
    }

    /// Says in the place of the price why nobody can buy it now.
    public void Refuse(string reason)
    {
        SetAvailable(false);
        AmountText!.Text = reason;
        RewardedVideoAmountText!.Active = false;
        IconImage!.Active = false;
    }

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        StopFollowing();
        _followed = economy;
        economy.RegisterItemUpdatedCallback(OnBalanceChanged);
    }

    protected override void SetAmountText(int amount)
    {
        if (FreeTerm is FreeAsUsual or WatchTerm)
            FreeTerm = Item is RewardedAdPlacementItem ? WatchTerm : FreeAsUsual;
        base.SetAmountText(amount);
        ShowTone();
    }

    protected override void Destroyed() => StopFollowing();

    void StopFollowing() => _followed?.UnregisterItemUpdatedCallback(OnBalanceChanged);

    void OnBalanceChanged(IEconomyItem? item, IItemFactory type, int change)
    {
        if (Item == null || PriceTypeStateChanger.CurrentState != PriceType.Default)
            return;
        CanAffordStateChanger.SetState(_followed!.CanRemove(Item));
        ShowTone();
    }

    void ShowTone() => _button.Tone = Item is RewardedAdPlacementItem ? Hues.Info : CanAffordStateChanger.CurrentState ? Hues.Go : Hues.Off;
}
