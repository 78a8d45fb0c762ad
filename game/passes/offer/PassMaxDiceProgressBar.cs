/*
 * Sets the present dice cap against the cap with the best pass, as two numbers with a bar between
 * them. Refresh reads both from the dice config, once when the node appears and again at each
 * update of that item, until the node disappears.
 */
namespace Wendlow;

/// How many dice she can hold now, and how many with the best pass.
public sealed class PassMaxDiceProgressBar : Row
{
    readonly RechargableItemConfig _diceConfig;
    readonly Bar _bar = new() { Grow = 1, Height = 36, Tone = Hues.Event };

    public PassMaxDiceProgressBar(RechargableItemConfig diceConfig) : base(Gaps.S)
    {
        _diceConfig = diceConfig;
        Children = [new Image(Icons.Dice) { DieCut = true, Solid = false, Size = new(64) }, CurrentDiceCapText, _bar, MaxDiceCapText];
    }

    public Label CurrentDiceCapText { get; } = new() { Style = Fonts.Number };
    public Label MaxDiceCapText { get; } = new() { Style = Fonts.Number };

    /// <summary>
    /// Neither parameter is read; they are there to fit the callback, which is why Appeared can
    /// pass null.
    /// </summary>
    public void Refresh(IEconomyItem? item, IItemFactory? factory)
    {
        var most = PassDice.Limit(_diceConfig, PassTierType.Tier2);
        CurrentDiceCapText.Text = _diceConfig.MaxAmount.ToString();
        MaxDiceCapText.Text = most.ToString();
        // A cap of 60 out of 100 gives 0.6. The divisor is at least 1, so a limit of zero cannot
        // divide by zero.
        _bar.Value = (float)_diceConfig.MaxAmount / Math.Max(1, most);
    }

    protected override void Appeared()
    {
        if (EconomyManager.Current is not { } economy)
            return;
        // Removing the callback first keeps a single registration even if the node appears twice
        // in a row.
        economy.UnregisterTypedItemUpdatedCallback(_diceConfig, Refresh);
        economy.RegisterTypedItemUpdatedCallback(_diceConfig, Refresh);
        Refresh(null, _diceConfig);
    }

    protected override void Disappeared() => EconomyManager.Current?.UnregisterTypedItemUpdatedCallback(_diceConfig, Refresh);
}
