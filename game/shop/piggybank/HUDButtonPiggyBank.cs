/*
 * Follows the coins in the economy and shows them as the height of a small pile in the bank's
 * button. Init registers OnCoins, which plays a sound and calls UpdateNotification; that sets the
 * badge and starts a tween on the pile. _cachedAmount holds the amount the pile last moved to, and
 * Destroyed ends the registration.
 */
namespace Wendlow;

/// The bank at the edge of the board. Its coins rise behind the pig.
public sealed class HUDButtonPiggyBank : OfferButtonItemView
{
    const float LeastHeight = 10, FullPile = 114, RiseSeconds = 1.5f;

    readonly PiggyBankFeature _feature;
    readonly IItemFactory _currency;
    readonly CoinPile _pile = new(coinSize: 52, across: 3);
    Economy? _followed;
    Tween? _rising;
    int _cachedAmount;

    public HUDButtonPiggyBank(PiggyBankFeature feature, ScriptableObjectItemConfig currency)
    {
        _feature = feature;
        _currency = currency;
        Button.Icon = null;
        Button.Add(new RoundedImage { Margins = new(5, 5, 5, 15), CornerRadius = 34, Children = [_pile] });
        Button.Add(new Image(PiggyBankAssets.Pig) { DieCut = true, Solid = false, Anchor = Anchor.Center, Offset = new(0, 5), Size = new(76) });
        Button.Add(new MoveTargetScript(currency.ItemVisualConfigs[0].MoveTargetHandle));
        Button.Badge.MoveToIndex(int.MaxValue);
    }

    public override void Init(Economy economy)
    {
        // A repeated Init must not register twice, or one coin would sound twice. _followed also
        // keeps the economy that Destroyed has to unregister from.
        if (_followed == null)
            (_followed = economy).RegisterTypedItemUpdatedCallback(_currency, OnCoins);
        base.Init(economy);
    }

    public override void UpdateNotification()
    {
        var amount = Math.Clamp(Economy?.AmountOf(_currency) ?? 0, 0, _feature.FilledAmount);
        // With 100 for full, 50 coins give 57, while 5 would give 5.7 and are lifted to 10.
        var height = amount == 0 ? 0 : Math.Clamp(FullPile * amount / _feature.FilledAmount, LeastHeight, FullPile);
        NotificationItem.SetNotification("!", amount >= _feature.FilledAmount);
        // Without this, an update that leaves the amount as it was would start the tween anew.
        if (amount == _cachedAmount)
            return;
        _rising?.Stop();
        _rising = _pile.OffsetTo(new(0, height), RiseSeconds, Ease.InBack with { Overshoot = 1 });
        _cachedAmount = amount;
    }

    protected override void Destroyed() => _followed?.UnregisterTypedItemUpdatedCallback(_currency, OnCoins);

    void OnCoins(IEconomyItem coins, IItemFactory type)
    {
        AudioManager.Instance.PlayAudioClip(coins.Amount < _feature.FilledAmount ? PiggyBankViewController.CollectSound : PiggyBankViewController.FullSound);
        UpdateNotification();
    }
}
