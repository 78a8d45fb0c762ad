namespace Wendlow;

/// A landmark of a city. The player owns it once she has answered all its questions.
public sealed class SightsItemConfig : CityItemConfig<SightsItemVisuals>, IRenamedItemConfig
{
    /// `index` is its place in the city, from 0.
    public SightsItemConfig(LandmarkBackendData data, int index, long cityId, IReadOnlyList<ItemVisualConfig> visualTemplates)
    {
        SightId = data.Id;
        CityId = cityId;
        QuestionId = data.QuestionCategoryId;
        TypeName = $"landmark_{data.Id}";
        MigrationTypeName1 = $"sight_{cityId}_{index}";
        MigrationTypeName2 = $"sight_{data.WDLandmarkId}";
        // One is enough to own it. Only `CityTabController`, a page for developers, waits for the cap.
        MaxAmount = 100;
        MakeVisuals(visualTemplates, template => new(data.Name, data.IntroTexts, template, template.ContextName switch
        {
            VisualContexts.Photo => data.PhotoImageUrl,
            VisualContexts.Item => data.LandmarkImageUrl,
            _ => null,
        }));
    }

    public long SightId { get; }
    public long CityId { get; }

    /// The category that asks about it.
    public long QuestionId { get; }
    public QuestionSourceType QuestionSourceType => QuestionSourceType.Category;
    public LandmarkSourceType LandmarkSourceType => LandmarkSourceType.Database;

    public string MigrationTypeName1 { get; }
    public string MigrationTypeName2 { get; }

    public override SightsItemVisuals Visuals => VisualsFor(VisualContexts.Item);

    public override Type ItemTransactorType => typeof(SightsItemTransactor);

    public override IEconomyItem Create(int amount) => new SightItem(amount, TypeName);
}

/// Who tells of a landmark: the service, or the game itself.
public enum LandmarkSourceType
{
    Database,
    Local,
}
