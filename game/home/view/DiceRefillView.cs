namespace Wendlow;

/// Under the roll button: how many of her dice the player has left, and when the next ones come.
public sealed class DiceRefillView : RechargingEconomyItemView
{
    readonly Bar _bar = new() { Dark = true, Tone = Hues.Info, Anchor = Anchor.Fill, Height = 46 };
    readonly Label _time = new() { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Align = Align.Center };

    public DiceRefillView()
    {
        Size = new(400, 46);
        Children = [_bar, _time];
        SetRemainingTime = new I2TextSetRemainingTime(_time) { TotalFormat = "OutOfCurrency/Time" };
    }

    protected override void SetAmountText(int amount) =>
        _bar.Value = Factory is IRechargingItemConfig { MaxAmount: > 0 } dice ? (float)amount / dice.MaxAmount : 0;
}
