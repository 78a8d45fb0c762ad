namespace Wendlow;

/// Her season of a grouped pass: the points, the groups that she owns and the rewards that she has taken.
public sealed class PassEventData : CurrencyItem
{
    [JsonProperty("_tierOwnerships")] List<string> _tierOwnerships = [];
    [JsonProperty("_claimedRewards")] List<string> _claimedRewards = [];

    public PassEventData()
    {
    }

    public PassEventData(int amount, string typeName) : base(amount, typeName)
    {
    }

    public IReadOnlyList<string> OwnedTiers => _tierOwnerships;
    public IReadOnlyList<string> ClaimedRewards => _claimedRewards;

    public bool IsTierOwned(string tier)
    {
        // Data that no season has cleared yet lacks the group that everybody owns.
        AddOnce(_tierOwnerships, PassTierGroup.Free);
        return _tierOwnerships.Contains(tier);
    }

    public void SetTierOwned(string tier)
    {
        AddOnce(_tierOwnerships, tier);
        SaveData();
    }

    public bool IsRewardClaimed(string rewardId) => _claimedRewards.Contains(rewardId);

    public void SetRewardClaimed(string rewardId)
    {
        AddOnce(_claimedRewards, rewardId);
        SaveData();
    }

    public void ClearData()
    {
        Amount = 0;
        _tierOwnerships = [PassTierGroup.Free];
        _claimedRewards = [];
        SaveData();
    }

    public void SaveData() => Wallet.Economy.UpdateItem(this);

    public override IEconomyItem Copy()
    {
        var copy = (PassEventData)base.Copy();
        copy._tierOwnerships = [.. _tierOwnerships];
        copy._claimedRewards = [.. _claimedRewards];
        return copy;
    }

    static void AddOnce(List<string> list, string entry)
    {
        if (!list.Contains(entry))
            list.Add(entry);
    }
}
