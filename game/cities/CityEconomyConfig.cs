namespace Wendlow;

/// What the cities pay, before it is scaled for each of them. A table with a gap counts as none.
[JsonObject(ItemRequired = Required.Always)]
public sealed class CityEconomyConfig
{
    public RemoteJsonBundleLineItem CityQuestionRewardEasy { get; set; } = null!;
    public RemoteJsonBundleLineItem CityQuestionRewardMedium { get; set; } = null!;
    public RemoteJsonBundleLineItem CityQuestionRewardHard { get; set; } = null!;
}
