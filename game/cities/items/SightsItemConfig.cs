namespace Wendlow;

/// A landmark of a city. The player owns it once she has answered all its questions.
public sealed class SightsItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    /// Where a photo of the place is shown instead of the landmark alone.
    public const string PhotoContext = "CollectItemVisuals";

    public SightsItemConfig(LandmarkBackendData data)
    {
        SightId = data.Id;
        QuestionId = data.QuestionCategoryId;
        TypeName = $"landmark_{data.Id}";
        IntroDescriptions = data.IntroTexts ?? [];
        ItemVisualConfigs =
        [
            new ItemVisualURLConfig { Name = data.Name ?? "", ImageURL = data.LandmarkImageUrl },
            new ItemVisualURLConfig { Name = data.Name ?? "", ImageURL = data.PhotoImageUrl, ContextName = PhotoContext },
        ];
    }

    public long SightId { get; }

    /// The category that asks about it.
    public long QuestionId { get; }

    /// What the guide tells on the way in.
    public IReadOnlyList<string> IntroDescriptions { get; }

    public int MaxAmount => 100;
    public int MinAmount => 0;

    public override Type ItemTransactorType => typeof(SightsItemTransactor);

    public override IEconomyItem Create(int amount) => new SightItem(amount, TypeName);
}
