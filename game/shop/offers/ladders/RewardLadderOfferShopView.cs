/*
 * Shows a window of `VisibleItemCount` steps that starts at the first one not yet bought. `Init`
 * fills the window from the full list, and `HideCurrentAndDisplayNextItem` moves it on by one
 * after a purchase. Both rely on `Bought` as the index of the next step.
 */
namespace Wendlow;

/// The next few steps of a ladder, of which the first can be bought.
public sealed class RewardLadderOfferShopView : OfferShopView
{
    const float SlideSeconds = 0.5f;

    readonly Label _hint = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center };
    IReadOnlyList<IEconomyItem> _shopItems = [];

    public RewardLadderOfferShopView(ItemVisualsHandle cells) : base(cells)
    {
        TitleTextTerm = "RewardLadder/Title";
        ShowsAmountLeft = false;
        Body.Add(_hint, 0);
    }

    public int VisibleItemCount { get; init; } = 3;

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        _shopItems = [.. items];
        base.Init(_shopItems.Skip(Bought).Take(VisibleItemCount), economy);
        foreach (var (place, cell) in ShopItemCells.GetItemViews().Index())
        {
            // A bought cell is given back shrunk to 0, so moves and scale are reset before a cell
            // is shown again.
            cell.StopMoves();
            cell.Scale = Vector2.One;
            (cell as RewardLadderShopItemView)?.SetUnlocked(place == 0, animated: false);
        }
        ShowHint();
    }

    /// The step has been counted already.
    public async Task HideCurrentAndDisplayNextItem()
    {
        if (ShopItemCells.GetItemViews() is not [var bought, ..])
            return;
        bought.ScaleTo(0, SlideSeconds);
        await Game.Seconds(SlideSeconds, Game.RunToken);
        // The popup may have gone during the wait.
        if (!Alive)
            return;
        // With 3 visible and the first step just bought, `Bought` is 1 and the new cell gets index
        // 1 - 1 + 3 = 3. Past the end there is no new cell, and the window shrinks.
        if (_shopItems.ElementAtOrDefault(Bought - 1 + VisibleItemCount) is { } next && ShopItemCells.GetNewItemView(next) is { } cell)
        {
            cell.Show(next, Wallet.Economy);
            cell.Scale = Vector2.Zero;
            cell.ScaleTo(1, SlideSeconds);
            (cell as RewardLadderShopItemView)?.SetUnlocked(false, animated: false);
        }
        // Until it is given back, the bought cell is the first in the list; afterwards the first
        // is the step to unlock.
        ShopItemCells.GiveBack(bought);
        (ShopItemCells.GetItemViews().FirstOrDefault() as RewardLadderShopItemView)?.SetUnlocked(true, animated: true);
        ShowHint();
        await Game.Seconds(SlideSeconds, Game.RunToken);
    }

    void ShowHint() => _hint.Text = Bought < _shopItems.Count ? Terms.Format("RewardLadder/Step", Bought + 1, _shopItems.Count) : Terms.Get("Offer/AllTaken");
}
