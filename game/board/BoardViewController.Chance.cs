namespace Wendlow;

/// Chance cards: small surprises that bring something or cost a little.
partial class BoardViewController
{
    const float CardFlight = 0.7f, Darkening = 0.3f;

    /// Milliseconds until the card that turns stands on its edge.
    const int HalfTurn = 170;

    async Task DrawChanceCard(TileData tile, CancellationToken token)
    {
        var drawn = await WendlowManager.DataManager.GetCityCard(_city.LocationId);
        var known = drawn is { CardText.Length: > 0, RewardType: { } type } && Economy.GetFactory(type) != null;
        var reward = known ? Economy.GetFactory(drawn!.RewardType!)!.Create(drawn.RewardAmount) : Items.Dice.Create(1);
        if (reward.TypeName == Items.Cash.TypeName)
            reward.Amount = (int)(reward.Amount * _city.CashScale);

        var text = known ? drawn!.CardText! : Terms.Get("Chance/Die");
        var shown = Home.PublicSuspend(() => ShowChanceCard(text, Times(reward, WendlowUserDataManager.GetDiceMultiplier())));
        await WendlowManager.GiveEconomyRewardsSafely(reward, "Chance Card", token, PlaceOf(tile), useMultiplier: true, after: shown);
    }

    /// The upper card of the pile comes up and turns round. Afterwards a new one lies below the others.
    async Task ShowChanceCard(string text, IEconomyItem reward)
    {
        var (cards, lift) = (_boardGame.ChanceCards, new MoveItemToCamera(Camera.MainCamera));
        cards.AnimatedTakeCards(1);
        var card = cards.CurrentCard;
        Assets.Board.ChanceCard.Init(text, reward, async token =>
        {
            Camera.SetPopupVolumeProfileWeight(1, Darkening, 0, showDarkening: true);
            AudioManager.Instance.PlayAudioClip("ChanceCard");
            await lift.MoveToCamera(card, ChanceCardView.CardPlace, ChanceCardItemView.CardSize.Y, CardFlight).WaitAsync(token);
            card.FlipCard();
            await Game.Delay(HalfTurn, token);
            card.Scale = Vector3.Zero;
            Camera.SetPopupVolumeProfileWeight(0, Darkening, 0, showDarkening: true);
        });
        try
        {
            await Stack.Push(Assets.Board.ChanceCard);
        }
        finally
        {
            Camera.SetPopupVolumeProfileWeight(0, Darkening, 0, showDarkening: true);
            lift.MoveBackItemsInstantly();
            cards.AnimateInCardStack(1);
        }
    }
}
