namespace Wendlow;

/// Chance cards: small surprises that bring something or cost a little.
partial class BoardViewController
{
    /// Without an answer of the service the card is a blank one, for which the screen has a reward of its own.
    async Task DrawChanceCard(TileData tile, CancellationToken token)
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
            AddAndShowRewards(screen.GetRewards(), "Chance Card", tile, token, null, useMultiplier: true, awaitAnimation: true, after: back.Task).Forget();
            await WithCard(BoardGame.ChanceCards, ChanceCardView.CardPlace, ChanceCardItemView.CardSize.Y, darken: false, card =>
            {
                screen.Init(card);
                AudioManager.Instance.PlayAudioClip("ChanceCard");
                return Stack.Push(screen);
            });
        }
    }
}
