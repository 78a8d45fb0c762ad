namespace Wendlow;

partial class WendlowUserData
{
    /// Raids that have cost her already, for as long as the service still names them.
    public HashSet<string> SufferedRaids { get; set; } = [];
}

/// What others have done to the player's locals while she was away.
partial class BoardViewController
{
    const int RaidsAtOnce = 100;

    Task _loadingAttacks = Task.CompletedTask;

    /// True once the first search for raids on her locals has ended, whether the service has answered or not.
    public bool AttacksInitialized { get; private set; }

    public override Task Activate(CancellationToken token)
    {
        LoadAttacks().Forget();
        return Task.CompletedTask;
    }

    /// Who asks while a load is under way waits for that one.
    public Task LoadAttacks() => _loadingAttacks.IsCompleted ? _loadingAttacks = FetchRaids() : _loadingAttacks;

    async Task FetchRaids()
    {
        // Asked as a number: a flag that is neither 0 nor 1 would count as the default, and that is yes.
        if (FirebaseManager.GetRemoteConfigIntValue("pvp_attack_enabled") != 1 || !MeetsOthers)
            return;
        Log.Info("Loading attacks...");
        var current = WendlowUserDataManager.GetCurrentCityConfig();
        var progression = WendlowUserDataManager.GetProgressionCityConfig();
        Log.Info($"Current city config: {current.Name}");
        Log.Info($"Progression city config: {progression.Name}");
        try
        {
            var raids = await OlvixApi.Find<WendlowAttackData>(FindQuery.Build(WendlowAttackData.Collection,
                new() { [nameof(WendlowAttackData.PlayerId)] = "$id " + OlvixApi.PlayerID }, null, WendlowAttackData.FindFields, RaidsAtOnce));
            Log.Info($"Attacks found: {raids?.Count}");
            if (raids != null)
                Suffer(raids, current, progression);
        }
        finally
        {
            AttacksInitialized = true;
        }
    }

    /// A raid whose deletion has failed is found again, and must not cost her twice.
    void Suffer(List<WendlowAttackData> raids, CityConfig current, CityConfig progression)
    {
        var suffered = WendlowUserDataManager.Data.SufferedRaids;
        suffered.RemoveWhere(id => !raids.Exists(raid => raid.Id == id));
        foreach (var raid in raids)
            if (string.IsNullOrEmpty(raid.Id) || suffered.Add(raid.Id))
                Guard.Call(() => Suffer(raid, current, progression));
        if (suffered.Count > 0)
            DeleteOnceSaved([.. suffered]).Forget();
    }

    void Suffer(WendlowAttackData raid, CityConfig current, CityConfig progression)
    {
        WendlowUserDataManager.SetLastAttacked(OlvixApi.AssumedBackendTime.ToUnixTimestamp());
        Log.Info($"You've been attacked on local: {raid.Local}");
        if (raid.AttackerId != null)
            WendlowUserDataManager.AddRevengeUser(raid.AttackerId);
        if (raid.Saved)
        {
            WendlowUserDataManager.AddBoardReport(WendlowBoardReportType.Saved, raid, raid.Created);
            Lose(_economy.AmountOf(Items.NoCapShieldItemConfig) > 0 ? Items.NoCapShieldItemConfig : Items.ShieldItemConfig, 1);
            return;
        }
        var taken = Math.Min(_economy.AmountOf(Items.Cash), raid.LossBetween(current.AttackLossMin.Amount, current.AttackLossMax.Amount));
        raid.CashTaken = taken;
        WendlowUserDataManager.AddBoardReport(WendlowBoardReportType.Attacked, raid, raid.Created);
        Lose(Items.Cash, taken);
        var city = Home.GetCityConfigs().FirstOrDefault(known => known.CityId == raid.City) ?? progression;
        if (city.HelpCityPersonItemConfigs.ElementAtOrDefault(raid.Local) is not { } local)
            return;
        local.SetAttacked(true);
        if (city.CityId == CurrentCityConfig?.CityId)
            BoardGame?.SetLocalRaided(true, raid.Local, animated: true);
        Home.LookAgain();
    }

    void Lose(ScriptableObjectItemConfig type, int amount) => _economy.UpdateItem(type.Create(Math.Max(0, _economy.AmountOf(type) - amount)));

    static async Task DeleteOnceSaved(string[] raids)
    {
        if (await WendlowUserDataManager.SaveToBackend(true))
            await Task.WhenAll(raids.Select(Delete));
    }

    static Task Delete(string raid) => OlvixApi.SendRequest(
        OlvixApi.BuildCustomSaveRequest<bool>(new DeleteQuery { Type = WendlowAttackData.Collection, UserId = OlvixApi.PlayerID }, "delete", raid));
}
