using System.Buffers.Binary;
using Newtonsoft.Json;

namespace Tallymar;

/// A target and a reward. The names of the members in JSON are stored with every player.
[JsonObject(MemberSerialization.OptIn)]
public abstract class QuestConditionConfig : IQuestConditionConfig
{
    [JsonProperty("target")] public int TargetAmount { get; set; }
    [JsonProperty("reward")] public RemoteJsonBundleLineItem? RewardItem { get; set; }

    public abstract string ConditionTypeName { get; }

    public IEconomyItem? GetReward(Economy economy)
    {
        if (RewardItem != null && economy.GetFactory(RewardItem.ItemTypeName) is { } factory)
            return factory.Create(RewardItem.Amount);
        Log.Error($"The quest \"{GetId()}\" promises \"{RewardItem?.ItemTypeName}\", which is no item type.");
        return null;
    }

    public string GetId() => FormattableString.Invariant($"{ConditionTypeName}_{TargetAmount}");

    /// 16 bytes that also tell conditions with different rewards apart.
    public byte[] GetFallbackId()
    {
        int[] parts = [Digest.Number(ConditionTypeName), TargetAmount, Digest.Number(RewardItem?.ItemTypeName ?? ""), RewardItem?.Amount ?? 0];
        var id = new byte[parts.Length * sizeof(int)];
        foreach (var (i, part) in parts.Index())
            BinaryPrimitives.WriteInt32LittleEndian(id.AsSpan(i * sizeof(int)), part);
        return id;
    }
}
