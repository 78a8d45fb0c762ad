using static Wendlow.VisualContexts;

namespace Wendlow;

/// What the cities are made with.
partial class CityAssets
{
    /// The numbers of the first city, and of the questions that a newcomer is asked there first.
    const int Paris = 1, WarmUpQuestions = 100200;

    /// For none, one, two and all goals of a city's knowledge.
    static readonly string[] KnowledgePictures = ["light-bulb", "camera", "compass", "crown"];

    public CityConfigBuilder CityConfigBuilder => assets.Get<CityConfigBuilder>(it =>
    {
        it.VisualTemplates = [Template(Usual, Picture.Shipped("briefcase")), Template(Background), all.Items.Looks.Flying(Picture.Shipped("briefcase"))];
        it.SightsVisualTemplates = [Template(Usual), Template(Item), Template(Photo), Template(Icon), Template(Background)];
        it.SouvenirsVisualTemplates = all.Items.Looks.OfSouvenirs();
        it.CollectibleVisualTemplates = all.Items.Looks.OfCards();
        it.CollectiblePackVisualTemplates = [new()];
        it.KnowledgeVisualTemplates = [.. new[] { Template(Item, Icons.Knowledge), all.Items.Looks.Flying(Icons.Knowledge) }
            .Select(look => look with { MoveTargetHandle = all.Progression.KnowledgeTarget })];
        it.KnowledgeTierVisualHandle = new() { Name = "KnowledgeTierVisuals" };
        it.KnowledgeTierTemplates = [.. KnowledgePictures.Select(name => Template(it.KnowledgeTierVisualHandle.Name, Picture.Shipped(name)))];
        it.KnowledgeBackgroundTemplates = [.. KnowledgePictures.Select(_ => Template(Background, Picture.Shipped("glowing-star")))];
        it.ExistingCityConfigs = [new() { StoredCityId = Paris, Name = nameof(Paris), OnboardingCategory = WarmUpQuestions }];
        it.ExperienceLevelConfig = all.Items.Experience;
        // After so many throws, city by city: a newcomer is reminded soon, a seasoned traveller seldom.
        it.HelpReminders = [3, 6, 10];
        it.OpenReminders = [8, 15, 25];
    });

    public CreateBlurredSpriteAsset Blur => assets.Get<CreateBlurredSpriteAsset>();

    public StarDestinationItemTransactor DestinationPoints => assets.Get<StarDestinationItemTransactor>(it => it.SaveDataPageName = "star_destinations");

    public MilestoneItemTransactor Milestones => assets.Get<MilestoneItemTransactor>(it => it.SaveDataPageName = "milestones");

    public MilestonesList MilestonesList => assets.Get<MilestonesList>(it => it.Visuals = [Template(Item, Picture.Shipped("trophy"))]);

    public ProgressionDevMenuTabController DevProgressionMenu => assets.Get<ProgressionDevMenuTabController>(it => it.Icon = Picture.Shipped("compass"));
}
