namespace Wendlow;

/// Chance cards: small surprises that bring something or cost a little.
partial class BoardViewController
{
    /// Milliseconds until a card that turns stands on its edge.
    const int HalfTurn = 170;

    async Task DrawChanceCard(TileData tile, CancellationToken token)
    {
        var drawn = await _dataManager.GetCityCard(CurrentCityConfig.LocationId);
        var known = drawn is { CardText.Length: > 0, RewardType: { } type } && _economy.GetFactory(type) != null;
        var reward = known ? _economy.GetFactory(drawn!.RewardType!)!.Create(drawn.RewardAmount) : Items.Dice.Create(1);
        if (reward.TypeName == Items.Cash.TypeName)
            reward.Amount = (int)(reward.Amount * CurrentCityConfig.CashScale);

        var text = known ? drawn!.CardText! : Terms.Get("Chance/Die");
        var shown = Home.PublicSuspend(() => ShowChanceCard(text, reward.Times(WendlowUserDataManager.GetDiceMultiplier())));
        AddAndShowRewards([reward], "Chance Card", tile, token, null, useMultiplier: true, awaitAnimation: true, after: shown).Forget();
        await shown;
    }

    Task ShowChanceCard(string text, IEconomyItem reward) =>
        WithCard(BoardGame.ChanceCards, ChanceCardView.CardPlace, ChanceCardItemView.CardSize.Y, darken: false, card =>
        {
            Assets.Board.ChanceCard.Init(text, reward, token => TurnOver(card, token));
            AudioManager.Instance.PlayAudioClip("ChanceCard");
            return Stack.Push(Assets.Board.ChanceCard);
        });

    static async Task TurnOver(CardItemView card, CancellationToken token)
    {
        await Game.Seconds(CardFlight, token);
        card.FlipCard();
        await Game.Delay(HalfTurn, token);
        card.Scale = Vector3.Zero;
    }
}
