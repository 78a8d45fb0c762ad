namespace Wendlow;

/// Chance cards: small surprises that bring something or cost a little.
partial class BoardViewController
{
    /// Without an answer of the service the card is a blank one, for which the screen has a reward of its own.
    async Task DrawChanceCard(CancellationToken token)
    {
        var screen = Assets.Board.ChanceCard;
        var back = new TaskCompletionSource();
        try
        {
            await Home.PublicSuspend(Draw);
        }
        finally
        {
            back.SetResult();
        }

        async Task Draw()
        {
            var drawn = await _dataManager.GetCityCard(CurrentCityConfig.LocationId);
            screen.Init(_economy, new BackendChanceActionCard(drawn ?? new()), CurrentCityConfig.CashScale);
            var rewards = screen.GetRewards(WendlowUserDataManager.GetDiceMultiplier());
            LetTileWait(false);
            Pay(rewards, useMultiplier: false);
            await WithCard(BoardGame.ChanceCards, () => (ChanceCardView.CardPlace, ChanceCardItemView.CardSize.Y), darken: false, async card =>
            {
                screen.Init(card);
                AudioManager.Instance.PlayAudioClip("ChanceCard");
                var result = await Stack.Push(screen);
                // What she has chosen on the card comes after what it brings anyway.
                Pay(result.Skip(rewards.Count), useMultiplier: true);
            });
        }

        void Pay(IEnumerable<IEconomyItem> rewards, bool useMultiplier) =>
            LetFly(AddAndShowRewards(rewards, "Chance Card", token, null, useMultiplier, awaitAnimation: true, after: back.Task));
    }
}
