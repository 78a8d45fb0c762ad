namespace Wendlow;

/// The screens that may open by themselves, and whom to ask whether they are due.
public sealed class AutoPopupSettings
{
    public EventFeatureController OfferFeatureController { get; set; } = null!;
    public EventFeatureController EventFeatureController { get; set; } = null!;
    public IReadOnlyList<OfferFeatureContent> AutoPopupOffers { get; set; } = [];
    public ReportQuestionViewController ReportQuestionScreen { get; set; } = null!;
    public StreakFreezeViewController StreakFreezeScreen { get; set; } = null!;
    public IItemFactory StreakFreeze { get; set; } = null!;
    public IViewController BoardReportScreen { get; set; } = null!;
    public StarDestinationCollectViewController StarDestinationCollectScreen { get; set; } = null!;
    public PiggyBankFeature PiggyBankFeature { get; set; } = null!;
    public PiggyBankInfoViewController PiggyBankInfoScreen { get; set; } = null!;
    public PiggyBankViewController PiggyBankScreen { get; set; } = null!;
    public HomeViewController Home { get; set; } = null!;

    /// Without these the player is not asked for her opinion.
    public RatePopupViewController? RateScreen { get; set; }

    public FeedbackViewController? FeedbackScreen { get; set; }
}
