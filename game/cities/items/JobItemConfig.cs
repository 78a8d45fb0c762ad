namespace Wendlow;

/// Work that a city offers. The balance counts the right answers on the way to its end.
public sealed class JobItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    public JobItemConfig(JobBackendData data)
    {
        Id = data.Id;
        TypeName = $"jb_{data.Id}";
        (QuestionSourceType, QuestionId) = data.QuestionCategoryId > 0
            ? (QuestionSourceType.Category, data.QuestionCategoryId)
            : (QuestionSourceType.Job, data.QuestionJobId);
        ItemVisualConfigs = [new ItemVisualURLConfig { Name = data.Name ?? "", Description = data.Name ?? "", ImageURL = data.JobImageUrl }];
    }

    public long Id { get; }

    /// Of the category or of the job, as the source says.
    public long QuestionId { get; }
    public QuestionSourceType QuestionSourceType { get; }

    public int MaxAmount => 10;
    public int MinAmount => 0;

    public override Type ItemTransactorType => typeof(JobItemTransactor);

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);
}
