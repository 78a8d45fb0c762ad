namespace Wendlow;

/// The table of the cities as the remote values write it. Nothing may be missing.
public sealed class RemoteCityEconomyConfig
{
    public RemoteJsonBundleLineItem? RewardPerJump { get; set; }
    public RemoteJsonBundleLineItem? RepairCost { get; set; }
    public RemoteJsonBundleLineItem? AttackLossMin { get; set; }
    public RemoteJsonBundleLineItem? AttackLossMax { get; set; }
    public RemoteJsonBundleLineItem? AttackRewardMin { get; set; }
    public RemoteJsonBundleLineItem? AttackRewardMax { get; set; }
    public RemoteJsonBundleLineItem? CityQuestionRewardEasy { get; set; }
    public RemoteJsonBundleLineItem? CityQuestionRewardMedium { get; set; }
    public RemoteJsonBundleLineItem? CityQuestionRewardHard { get; set; }
    public RemoteJsonBundleLineItem? WorldQuestionReward { get; set; }
    public RemoteJsonBundleLineItem? JobQuestionReward { get; set; }
    public RemoteJsonBundleLineItem? JobCompletionReward { get; set; }

    // Help has an entry for each step, whichever local gets it. The lists of the onboarding are for the first city.
    public List<RemoteJsonBundleLineItem?>? HelpCityCosts { get; set; }
    public List<RemoteJsonBundleLineItem?>? HelpCityRewards { get; set; }
    public List<RemoteJsonBundleLineItem?>? OnboardingHelpCityCosts { get; set; }
    public List<RemoteJsonBundleLineItem?>? OnboardingHelpCityRewards { get; set; }
    public List<RemoteJsonBundleLineItem?>? LandmarkCheckpointRewards { get; set; }
    public List<RemoteJsonBundleLineItem?>? JobCheckpointRewards { get; set; }
}
