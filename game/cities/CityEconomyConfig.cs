namespace Wendlow;

/// What cities pay and ask for, before it is scaled for each of them. A table with a gap counts as none.
[JsonObject(ItemRequired = Required.Always)]
public sealed class CityEconomyConfig
{
    /// For each dot on the die.
    public RemoteJsonBundleLineItem RewardPerJump { get; set; } = null!;

    public RemoteJsonBundleLineItem CityQuestionRewardEasy { get; set; } = null!;
    public RemoteJsonBundleLineItem CityQuestionRewardMedium { get; set; } = null!;
    public RemoteJsonBundleLineItem CityQuestionRewardHard { get; set; } = null!;
    public RemoteJsonBundleLineItem WorldQuestionReward { get; set; } = null!;

    public List<RemoteJsonBundleLineItem> JobCheckpointRewards { get; set; } = null!;
    public RemoteJsonBundleLineItem JobCompletionReward { get; set; } = null!;
    public List<RemoteJsonBundleLineItem> LandmarkCheckpointRewards { get; set; } = null!;

    /// One for each step of help, in the first city and in all others.
    public List<RemoteJsonBundleLineItem> OnboardingHelpCityCosts { get; set; } = null!;
    public List<RemoteJsonBundleLineItem> HelpCityCosts { get; set; } = null!;

    /// After a raid.
    public RemoteJsonBundleLineItem RepairCost { get; set; } = null!;
}
