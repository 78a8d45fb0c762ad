namespace Wendlow;

/// What has been collected, so that it is paid once: a flag for each step of the thing that leads there.
partial class WendlowUserDataManager
{
    /// By the item type of a city's knowledge.
    public static List<bool> GetClaimedCityKnowledgeLevels(string typeName) => EntryOf(Data.CityKnowledgeLevelsClaimed, typeName);

    public static bool IsCityKnowledgeLevelClaimed(string typeName, int index) => Reach(GetClaimedCityKnowledgeLevels(typeName), index)[index];

    public static void SetClaimedCityKnowledgeLevel(string typeName, int index) => Claim(GetClaimedCityKnowledgeLevels(typeName), index);

    public static bool IsPassportRewardClaimed(string city, string type, int index) => IsClaimed(PassportFlags(city, type), index);

    public static void SetPassportRewardClaimed(string city, string type, int index) => Claim(PassportFlags(city, type), index);

    /// By the type name of a quest's condition.
    public static bool GetSubGoalsClaimed(string key, int index) => IsClaimed(EntryOf(Data.SubGoalsClaimed, key), index);

    public static void SetSubGoalsClaimed(string key, int index) => Claim(EntryOf(Data.SubGoalsClaimed, key), index);

    public static void ResetSubGoals(string key) => Change(it => it.SubGoalsClaimed.GetValueOrDefault(key)?.Clear());

    public static int GetOfferwallSeed() => Data.OfferwallSeed;

    /// Another seed is another wall, on which nothing has been claimed.
    public static void SetOfferwallSeed(int seed)
    {
        if (seed == Data.OfferwallSeed)
            return;
        Data.OfferwallSeed = seed;
        Data.OfferwallClaims = null;
        SetDirty().Forget();
    }

    public static bool HasOfferwallClaimed(string identifier) => Data.OfferwallClaims?.Contains(identifier) == true;

    public static void SetOfferwallClaimed(string identifier)
    {
        if (!HasOfferwallClaimed(identifier))
            Change(it => (it.OfferwallClaims ??= []).Add(identifier));
    }

    static List<bool> PassportFlags(string city, string type) => EntryOf(EntryOf(Data.PassportRewardsClaimed, city), type);

    /// Asking lengthens the list, so it counts as a change.
    static bool IsClaimed(List<bool> flags, int index)
    {
        SetDirty().Forget();
        return Reach(flags, index)[index];
    }

    static void Claim(List<bool> flags, int index) => Change(_ => Reach(flags, index)[index] = true);

    static List<bool> Reach(List<bool> flags, int index)
    {
        while (flags.Count <= index)
            flags.Add(false);
        return flags;
    }
}
