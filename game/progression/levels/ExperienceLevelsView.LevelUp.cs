namespace Wendlow;

/// The feast for levels that have been reached, step by step.
partial class ExperienceLevelsView
{
    /// Milliseconds to read what a level has brought.
    const int Reading = 1600;

    /// The points fly in and carry the player up to the first of the new levels.
    public async Task ShowLevelUp(CancellationToken token)
    {
        var star = new Image(Picture.Shipped("glowing-star")) { Anchor = Anchor.Center, Size = new(300), DieCut = true, Solid = false, Scale = default };
        var sparks = new Particles(Bursts.Firework) { Anchor = Anchor.Center };
        Add(sparks);
        Add(star);
        try
        {
            AudioManager.Instance.PlayAudioClip("XPLevelUp");
            sparks.Play();
            star.ScaleTo(1, 0.4f, Ease.OutBack);
            await Game.Delay(700, token);
            star.ScaleTo(0.3f, 0.5f, Ease.InBack);
            await star.JumpTo(_levels.Traveller.WorldPosition, -1.5f, 1, 0.5f).Ended.WaitAsync(token);
            AudioManager.Instance.PlayAudioClip("CollectableAppear");
            _levels.Traveller.Punch(0.3f, 0.4f);
        }
        finally
        {
            star.Destroy();
            sparks.Destroy(after: 2);
        }
    }

    /// The line and the player rise to so many points.
    public async Task AnimateProgressBar(float points, CancellationToken token, float seconds = 0.8f)
    {
        if (points <= _points)
            return;
        AudioManager.Instance.PlayAudioClip("LevelUpProgress");
        await new Tween(this, _points, points, seconds, ShowPoints, Ease.InOutSine).Ended.WaitAsync(token);
    }

    /// Presents the level; its rewards, which the player has already, fly to their counters.
    public async Task UnlockItem(int tierIndex, PaidRewards rewards, CancellationToken token)
    {
        var row = _levels.RowOf(tierIndex);
        row?.Card.Alpha = 0;
        AudioManager.Instance.PlayAudioClip("XPLevelUp2");
        await _reached.Show(new(_config, tierIndex), row?.Card, token);
        await Game.Delay(Reading, token);
        // New things stay where they are, and what wants to be unpacked has its own moment afterwards.
        var flights = rewards.Waiting.Where(reward => reward.TypeName.GetItemFactory() is not (UpgradeItemConfig or IStandaloneCollectView)).ToArray()
            .Select(reward => rewards.Show(reward, this, _reached.PlaceOf(reward).WorldPosition, token))
            .ToArray();
        await Game.Delay(400, token);
        await _reached.Hide(row?.Card, token);
        row?.Card.Alpha = 1;
        _levels.Reached = tierIndex + 1;
        row?.SetStateAnimated(LevelState.Unlocked);
        await Task.WhenAll(flights);
    }

    /// The level that is next comes to the middle.
    public async Task RevealNextReward(int tierIndex, CancellationToken token)
    {
        await _levels.ScrollToLevel(tierIndex, 0.5f, token);
        _levels.RowOf(tierIndex)?.SetStateAnimated(LevelState.Current);
        AudioManager.Instance.PlayAudioClip("CollectableAppear2");
        await Game.Delay(600, token);
    }
}
