namespace Wendlow;

/// A question against whoever stands on the player's tile, for twice the usual cash.
partial class BoardViewController
{
    const string DuelReason = "VS Question";
    const int DuelStakes = 2;
    const float DuelZoom = 3, DuelOverview = 6, DuelCardPause = 0.2f;

    /// How far each of the two stands from the middle of the tile.
    const float DuelDistance = 0.3f;

    VSSplashView _vsSplashView = null!;

    public async Task LoadVSQuestion(TileData? tile)
    {
        if (Take(ref _cachedCityQuestion) is not { } question)
            return;
        var rewards = RewardsFor(question);
        var cash = rewards.Find(reward => reward.TypeName == Items.Cash.TypeName)
            ?? throw new InvalidOperationException($"A duel needs cash to play for, and a question that is {question.Difficulty} pays none.");
        cash.Amount *= DuelStakes;
        // The card promises its cash times the multiplier, so that is what they play for.
        _vsSplashView.Init(cash.Times(WendlowUserDataManager.GetDiceMultiplier()));
        var opponent = OpponentUnderPiece;
        var opponentCorrect = opponent != null && Game.Chance.Float() > 0.5f;
        var fromCameraZoom = BoardCamera.OrthoSize;
        try
        {
            await WhileAsking(question, _cityQuestionImageCache, async () =>
            {
                var place = BoardGame.TileView(tile ?? TileUnderPiece)!;
                BoardGame.SeatedAnew = () => StandApartAnew(place, opponent).Forget();
                await FaceOff(place, opponent);
                var earned = await Ask(QuestionType.VSQuestion, question, rewards, BoardGame.CityQuestionCards, Judge);
                await ShowOutcome(earned is [_, ..], opponentCorrect, opponent);
                BoardCamera.SetYOffset(0, 0.3f);
                await Zoom(fromCameraZoom, 0.3f);
                _vsSplashView.Hide(Token).Forget();
            });
        }
        finally
        {
            EndDuel(opponent);
        }

        // Her share is hers with the answer; the splash only shows it. Of the question's other rewards she gets none.
        void Judge(List<IEconomyItem> earned)
        {
            WendlowUserDataManager.CountRivalQuestion();
            UpdateDeck(question, earned.Count > 0);
            if (earned.Count == 0)
            {
                BreakStreak();
                return;
            }
            _vsSplashView.PayPlayer(_vsSplashView.ShareOf(split: opponentCorrect), _economy);
            RewardAnswer(question, [], DuelReason);
        }
    }

    async Task FaceOff(BaseTileView tile, BoardGameOpponent? opponent)
    {
        BoardCamera.ClampZoom = false;
        BoardCamera.VSAnimation().Forget();
        BoardGame.AnimateLocalsVisible(false);
        await Zoom(DuelZoom, 0.6f);
        BoardGame.PlayerItem!.ShowTile(null);
        StandApart(tile, opponent);
        AudioManager.Instance.PlayAudioClip("LandmarkSplash");
        _vsSplashView.Show(Token).Forget();
        opponent?.IdleAnimation.Pause();
        await Game.Seconds(1.2f, Token);
        await Zoom(DuelOverview, 0.3f);
        _vsSplashView.MakeRoom(true);
    }

    void StandApart(BaseTileView tile, BoardGameOpponent? opponent)
    {
        var piece = BoardGame.PlayerItem!.PlayerModel;
        BoardGame.RotateToCamera(piece, piece, tile, DuelDistance);
        if (opponent != null)
            BoardGame.RotateToCamera(opponent.PlayerModel, opponent.PlayerModel, tile, -DuelDistance);
    }

    /// The camera changes to the other side of the board first.
    async Task StandApartAnew(BaseTileView tile, BoardGameOpponent? opponent)
    {
        await Game.NextFrame(Token);
        StandApart(tile, opponent);
    }

    async Task ShowOutcome(bool correct, bool opponentCorrect, BoardGameOpponent? opponent)
    {
        var piece = BoardGame.PlayerItem!;
        BoardCamera.SetFieldOfViewFollowTarget(piece, 0.5f);
        BoardGame.Opponents.ShowsNames = false;
        opponent?.PlayResultAnimation(opponentCorrect);
        piece.PlayResultAnimation(correct);
        BoardCamera.SetYOffset(0.3f, 0.3f);
        await Zoom(DuelZoom, 0.6f);
        // While the camera is on its way, both stand under the stake.
        _vsSplashView.MakeRoom(false);
        _vsSplashView.Announce(correct, opponentCorrect);
        await Game.Seconds(2, Token);
        BoardGame.SeatedAnew = null;
        piece.ResetPlayerModelPosition();
        opponent?.ResetPlayerModelPosition();
        BoardCamera.SetFieldOfViewFollowTarget(null, 0.5f);
        await _vsSplashView.CollectRewards(correct, opponentCorrect, piece, opponent, _economy, Token);
    }

    /// Called after every duel, also one that has broken off.
    void EndDuel(BoardGameOpponent? opponent)
    {
        _economy.ResumeItemUpdatedCallbacks(Items.Cash, withUpdate: true);
        BoardCamera.ClampZoom = true;
        BoardGame.SeatedAnew = null;
        if (!BoardGame.Alive)
            return;
        _vsSplashView.HideDelayed(_vsSplashView.HideClip!.Length).Forget();
        BoardGame.AnimateLocalsVisible(true);
        BoardGame.Opponents.ShowsNames = true;
        opponent?.IdleAnimation.Resume();
    }

    /// For developers: a duel with the next traveller ahead, on whatever tile she stands.
    async Task SeekDuel(CancellationToken token)
    {
        _ = PreloadQuestions(null);
        FollowPiece();
        await MovePlayer(token, StepsToOpponent() ?? 0, moveCamera: true);
        await LoadQuestionView(QuestionType.VSQuestion, TileUnderPiece, token);
        BoardCamera.ReleaseFocus(resetZoom: false);
    }

    Task Zoom(float value, float seconds) => BoardCamera.SmoothZoomTo(value, seconds).WaitAsync(Token);
}
