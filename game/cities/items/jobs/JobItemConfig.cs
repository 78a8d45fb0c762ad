namespace Wendlow;

/// Work that a city offers. The balance counts the right answers up to the last checkpoint that the player has reached.
public sealed class JobItemConfig : CityItemConfig<JobItemVisuals>, IRenamedItemConfig
{
    public JobItemConfig(JobBackendData data, int maxAmount, IReadOnlyList<ItemVisualConfig> visualTemplates)
    {
        Id = data.Id;
        TypeName = $"jb_{data.Id}";
        MigrationTypeName1 = $"job_{data.QuestionJobId}";
        MigrationTypeName2 = $"job_{data.QuestionCategoryId}";
        MaxAmount = maxAmount;
        QuestionSourceType = data.QuestionCategoryId > 0 ? QuestionSourceType.Category : QuestionSourceType.Job;
        QuestionId = data.QuestionCategoryId > 0 ? data.QuestionCategoryId : data.QuestionJobId;
        MakeVisuals(visualTemplates, template => new(data.Name, template, data.JobImageUrl));
    }

    public long Id { get; }

    /// Of the category or of the job, as the source says.
    public long QuestionId { get; }
    public QuestionSourceType QuestionSourceType { get; }

    public string MigrationTypeName1 { get; }
    public string MigrationTypeName2 { get; }

    public bool IsCompleted => Wallet.Economy.AmountOf(this) >= MaxAmount;

    public override Type ItemTransactorType => typeof(JobItemTransactor);
}
