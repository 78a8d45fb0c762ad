namespace Wendlow;

/// Brings what a player has stored into line with the rules as they are now. It runs once after each start, when everything that can be owned is known.
sealed class ProgressCorrections(Assets assets, Economy economy, IEnumerable<SpecialDestinationBackendData> places)
{
    /// The number of steps after which a job once ended. Today none rests there: progress is kept at 4, 7 and 10.
    const int OldJobEnd = 6;

    static IReadOnlyList<CityConfig> Cities => WendlowManager.Cities;

    public void Run()
    {
        Guard.Call(ReopenLostLevels);
        Guard.Call(RaiseTrackers);
        Guard.Call(ApplyDiceSettings);
        Guard.Call(WendlowUserDataManager.UpdateLifeBuoyCount);
        Guard.Call(EndExpiredPass);
        Guard.Call(ForgetLostTeam);
        Guard.Call(WendlowUserDataManager.RefreshUpgradeables);
        foreach (var city in Cities)
        {
            Guard.Call(() => RestoreKnowledge(city));
            Guard.Call(() => CompleteOldJobs(city));
        }
    }

    static IEconomyItem With(IEconomyItem item, int amount)
    {
        var changed = item.Copy();
        changed.Amount = amount;
        return changed;
    }

    /// When points have become worth less, levels that the player has lost can be reached again.
    void ReopenLostLevels()
    {
        if (economy.GetItem(assets.Items.Experience) is not TieredCurrencyItem experience)
            return;
        var reached = assets.Items.Experience.TiersReached(experience.Amount);
        if (!experience.IsTierClaimed(reached))
            return;
        experience.UnclaimTiersAboveCurrentAmount(reached);
        economy.UpdateItem(experience);
    }

    /// What she did before anybody counted it counts too.
    void RaiseTrackers()
    {
        foreach (var tracker in assets.Quests.QuestsInjector.TriggerItemFactories)
            if (economy.GetItem(economy.GetFactory(tracker.TypeName)) is { } count && Achieved(tracker.TypeName) is { } target && count.Amount < target)
                economy.UpdateItem(With(count, target));
    }

    /// The first city is no journey, and a new one counts with the landing, which may still be to come.
    static int LandedAbroad => Cities.Skip(1).Count(city => WendlowUserDataManager.CurrentJourney.SaveDataForCity(city.CityId) is { NewCity: false });

    int? Achieved(string tracker) => tracker switch
    {
        nameof(QuestAssets.CityQuestionsTracker) => WendlowUserDataManager.CorrectAnswerCounters.Sum(counter => economy.AmountOf(economy.GetFactory(counter))),
        nameof(QuestAssets.MediumQuestionsTracker) => RightAnswers(WendlowCityQuestionDifficulty.Medium),
        nameof(QuestAssets.HardQuestionsTracker) => RightAnswers(WendlowCityQuestionDifficulty.Hard),
        nameof(QuestAssets.CitiesTravelledToTracker) => LandedAbroad,
        nameof(QuestAssets.HelpLocalsTracker) => Cities.Sum(city => city.GetCompletedLocalSteps(economy)),
        nameof(QuestAssets.JobsCompletedTracker) => Cities.Sum(city => city.GetCompletedJobs(economy)),
        _ => null,
    };

    int RightAnswers(WendlowCityQuestionDifficulty difficulty) => economy.AmountOf(economy.GetFactory(WendlowUserDataManager.CorrectsOf(difficulty)));

    void ApplyDiceSettings()
    {
        if (FirebaseManager.GetRemoteConfigRecord<DiceSettings>("dice_settings") is not { } dice)
            return;
        Log.Info("Dice settings found, setting override config");
        assets.Items.Dice.SetOverrideConfig(dice.GetOverrideConfig());
    }

    void EndExpiredPass()
    {
        var expiresAt = WendlowUserDataManager.PurchasedPassExpiresAt;
        if (expiresAt <= 0 || expiresAt >= OlvixApi.AssumedBackendTime.ToUnixTimestamp())
            return;
        Log.Info("Pass has expired, resetting pass upgrade currencies.");
        // Until then her dice had the pass's room to grow.
        WendlowUserDataManager.RefreshUpgradeables();
        if (economy.GetItem(assets.Items.Dice) is ITimeRechargingEconomyItem dice)
            assets.Items.Dice.GrowUntil(DateTime.UnixEpoch.AddSeconds(expiresAt), dice);
        foreach (var pass in new[] { assets.Items.GoldPass, assets.Items.DiamondPass, assets.Items.GoldToDiamondPass })
            economy.UpdateItem(pass.Create(0));
        WendlowUserDataManager.PurchasedPassExpiresAt = 0;
    }

    /// She may have been thrown out while she was away. Points at far places were her team's.
    void ForgetLostTeam()
    {
        if (!string.IsNullOrEmpty(WendlowUserDataManager.GetTeamId()))
            return;
        foreach (var place in places)
        {
            var points = new StarDestinationItemConfig(economy, place.Name, tiers: null);
            if (economy.AmountOf(points) > 0)
                points.Reset();
        }
    }

    /// A level that was celebrated stays hers, also when its goal has been raised since.
    void RestoreKnowledge(CityConfig city)
    {
        var knowledge = city.CityKnowledgeConfig;
        foreach (var (level, goal) in knowledge.TierGoals.Index())
            if (WendlowUserDataManager.IsCityKnowledgeLevelClaimed(knowledge.TypeName, level) && goal - economy.AmountOf(knowledge) is > 0 and var missing)
            {
                Log.Info($"City knowledge level {level} in {city.CityName} was claimed but is no longer valid, "
                    + $"fixing by adding {missing} {knowledge.TypeName}");
                economy.AddItem(knowledge.Create(missing));
            }
    }

    void CompleteOldJobs(CityConfig city)
    {
        var completed = new List<IEconomyItem>();
        foreach (var job in city.JobItemConfigs)
            if (economy.GetItem(job) is { Amount: OldJobEnd } progress)
            {
                Log.Info($"Job {job.Id} has old score of 6 - fixing");
                completed.Add(With(progress, job.MaxAmount));
            }
        economy.UpdateItems(completed);
    }
}
