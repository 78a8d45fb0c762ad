/*
 * Pays out a duel and shows the stake fly to whoever answered right. CollectRewards settles the
 * share, plays the clip that slides the stake to one side or splits it, then runs the player's and
 * the opponent's collection together. Only PayPlayer touches the economy, and the board may call
 * it before the animation, so _paid keeps the later call from paying twice until Init clears it.
 */
namespace Wendlow;

/// Who is right alone takes all; two who are right share it. What goes to the opponent is only shown.
partial class VSSplashView
{
    const float Flight = 1.5f, UntilArrival = 0.8f, AfterArrival = 0.5f;

    bool _paid;

    /// <summary>
    /// Integer division rounds down, so a stake of 75 gives 37 to each. It reads the amount now on
    /// show, so the result changes once the views have been halved.
    /// </summary>
    public CurrencyItem ShareOf(bool split) => new(split ? ShownItem.Amount / 2 : ShownItem.Amount, ShownItem.TypeName);

    /// Pays only once in a duel, as early as the board likes. The counter waits for the flight.
    public void PayPlayer(IEconomyItem share, Economy economy)
    {
        if (_paid)
            return;
        _paid = true;
        economy.PauseItemUpdatedCallbacks(economy.GetFactory(share.TypeName));
        economy.AddItem(share);
    }

    /// Called before the notes fly, since they would cover the words.
    public void Announce(bool playerCorrect, bool opponentCorrect) => _title.Text = Terms.Get((playerCorrect, opponentCorrect) switch
    {
        (true, true) => "Duel/Shared",
        (true, false) => "Duel/Won",
        (false, true) => "Duel/Lost",
        _ => "Duel/Nobody",
    });

    public async Task CollectRewards(bool playerCorrect, bool opponentCorrect, BoardGamePlayer playerTileItemView, BoardGameOpponent? opponent,
        Economy economy, CancellationToken token)
    {
        // Taken before the clip, because the split clip counts the shown stake down to half: 100
        // gives 50 here, but would give 25 afterwards.
        var share = ShareOf(split: playerCorrect && opponentCorrect);
        if (!playerCorrect && !opponentCorrect)
            return;
        // It has been read, and the number rises to its place.
        _title.FadeTo(0, 0.3f);
        await PlayAnimationClip(
            !playerCorrect ? _opponentRewardAnimationClip : opponentCorrect ? _splitRewardAnimationClip : _playerRewardAnimationClip, token);
        await Task.WhenAll(
            CollectOpponentReward(share, playerCorrect, opponentCorrect, opponent, token),
            CollectPlayerReward(share, playerCorrect, opponentCorrect, playerTileItemView, economy, token));
    }

    public async Task CollectPlayerReward(CurrencyItem itemCopy, bool playerCorrect, bool opponentCorrect, BoardGamePlayer playerTileItemView,
        Economy economy, CancellationToken token)
    {
        if (!playerCorrect)
            return;
        // When both are right, the opponent's half sets out first.
        if (opponentCorrect)
            await Game.Seconds(0.2f, token);
        PayPlayer(itemCopy, economy);
        await Fly(itemCopy, VSRewardItemView, null, playerTileItemView.TriggerRewardArriveEffect, token);
    }

    public async Task CollectOpponentReward(IEconomyItem reward, bool playerCorrect, bool opponentCorrect, BoardGameOpponent? opponent, CancellationToken token)
    {
        if (!opponentCorrect || !opponent.IsAlive())
            return;
        // The mark must move before the flight begins, since the handle passed to Fly aims at it.
        _opponentMark.Shift = BoardCamera.Instance?.MainCamera.ToCanvas(opponent.WorldPosition + new Vector3(0, Pawn.Height / 2, 0)) ?? default;
        await Fly(reward, GetOpponentCollectTransform(playerCorrect), OpponentCollectVisualsHandle, opponent.TriggerRewardArriveEffect, token);
    }

    public Node2D GetOpponentCollectTransform(bool playerCorrect) => playerCorrect ? SplitRewardItemView : VSRewardItemView;

    /// <summary>
    /// Does not wait for the animation itself: arrive runs after 0.8 seconds and the method ends
    /// 0.5 later, 1.3 in all.
    /// </summary>
    async Task Fly(IEconomyItem share, Node2D from, ItemVisualsHandle? visuals, Action arrive, CancellationToken token)
    {
        EconomyManager.Instance.AnimateCollection(share, this, from.WorldPosition, token, Flight, overrideVisualHandle: visuals).Forget();
        from.ScaleTo(0, 0.2f, Ease.InBack);
        await Game.Seconds(UntilArrival, token);
        arrive();
        await Game.Seconds(AfterArrival, token);
    }
}
