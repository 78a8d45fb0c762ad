/*
 * Draws a card for the city, works out its reward, and gives that reward while the card is
 * revealed from its pile.
 */
namespace Wendlow;

/// Chance cards: small surprises that bring something or cost a little.
partial class BoardViewController
{
    async Task DrawChanceCard(TileData tile, CancellationToken token)
    {
        var drawn = await WendlowManager.DataManager.GetCityCard(_city.LocationId);
        // Without a text or a reward type that the economy knows, the card turns into one die with
        // a text of its own.
        var known = drawn is { CardText.Length: > 0, RewardType: { } type } && Wallet.Economy.GetFactory(type) != null;
        var reward = known ? Wallet.Economy.GetFactory(drawn!.RewardType!)!.Create(drawn.RewardAmount) : Items.Dice.Create(1);
        // The cast cuts off fractions: 50 at a scale of 1.25 gives 62.
        if (reward.TypeName == Items.Cash.TypeName)
            reward.Amount = (int)(reward.Amount * _city.CashScale);

        var text = known ? drawn!.CardText! : Terms.Get("Chance/Die");
        // Shows the multiplied amount, while the plain reward is passed on below with
        // `useMultiplier`, so it must not be multiplied here for good.
        var shown = Home.PublicSuspend(() => ShowChanceCard(text, reward.Times(WendlowUserDataManager.GetDiceMultiplier())));
        await WendlowManager.GiveEconomyRewardsSafely(reward, "Chance Card", token, PlaceOf(tile), useMultiplier: true, after: shown);
    }

    Task ShowChanceCard(string text, IEconomyItem reward)
    {
        var cards = _boardGame.ChanceCards;
        return new CardReveal(Camera).Play(cards, ChanceCardView.CardPlace, ChanceCardItemView.CardSize.Y, "ChanceCard", bringCard =>
        {
            Assets.Board.ChanceCard.Init(text, reward, bringCard);
            return Stack.Push(Assets.Board.ChanceCard);
        }, () => cards.AnimateInCardStack(1));
    }
}
