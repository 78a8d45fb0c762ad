namespace Wendlow;

/// What is at stake. It is kept until the sections are there, and those that are loaded hear of it at once.
partial class PlayOnViewController
{
    readonly LandmarkState _landmarkState = new();
    readonly JobState _jobState = new();
    IReadOnlyList<IEconomyItem>? _eventItems;
    int _eventAmount;

    /// `type` is the kind of the next tile that secures her progress, and also the key of the sentence about it. `text` is how far that tile is.
    public void SetText(string type, string text)
    {
        if (FlowType != PlayOnFlowType.Landmark)
            return;
        _landmarkState.TextType = type;
        _landmarkState.TextValue = text;
        _loadedSections.ForEach(GiveLandmark);
    }

    public void SetLandmarkItem(Economy economy, SightsItemConfig sightsItemConfig, float progress)
    {
        if (FlowType != PlayOnFlowType.Landmark)
            return;
        _landmarkState.Economy = economy;
        _landmarkState.SightsItemConfig = sightsItemConfig;
        _landmarkState.Progress = progress;
        _loadedSections.ForEach(GiveLandmark);
    }

    /// `question` is the one that would come next.
    public void SetJobItem(Economy economy, JobItemConfig jobItemConfig, WendlowQuestion question, IEconomyItem? questionReward, IQuestionTypeData typeData,
        int progress, Picture? image)
    {
        if (FlowType != PlayOnFlowType.Job)
            return;
        _jobState.Data = new(economy, jobItemConfig, question, questionReward, typeData, progress, image);
        _loadedSections.ForEach(GiveJob);
    }

    /// What the answers since the last checkpoint are worth in events, and how many they are.
    public void SetEventItems(IReadOnlyList<IEconomyItem>? eventItems, int amount)
    {
        _eventItems = eventItems;
        _eventAmount = amount;
        PropagateEventItems();
    }

    void ApplyContextToSection(BaseContainerFragmentViewController section)
    {
        GivePurchaseCallbacks(section);
        if (_productItems != null && section is IOverridableProducts seller)
            seller.OverrideProducts([.. _productItems.Select(item => Wallet.Economy.GetFactory(item.TypeName)).OfType<ProductBundleItemConfig>()]);
        if (section is IPlayOnEventSection)
            PropagateEventItems();
        GiveLandmark(section);
        GiveJob(section);
    }

    /// Sets them even if there are none: a section must not go on reporting to the caller of an earlier showing.
    void GivePurchaseCallbacks(BaseContainerFragmentViewController section)
    {
        if (section is not IPurchaseResult seller)
            return;
        seller.SetOnPurchaseStart(_onPurchaseStart);
        seller.SetOnPurchaseResult(_onPurchaseResult);
        seller.SetLoadingContent(View.LoadingContent);
    }

    void GiveLandmark(BaseContainerFragmentViewController section)
    {
        if (FlowType == PlayOnFlowType.Landmark && _landmarkState.HasAny)
            (section as IPlayOnLandmarkSection)?.ConfigureLandmark(_landmarkState.ToData());
    }

    void GiveJob(BaseContainerFragmentViewController section)
    {
        if (FlowType == PlayOnFlowType.Job && _jobState.HasAny)
            (section as IPlayOnJobSection)?.ConfigureJob(_jobState.ToData(), View.BackgroundImage);
    }

    void PropagateEventItems()
    {
        foreach (var section in _loadedSections.OfType<IPlayOnEventSection>())
            section.SetEventItems(_eventItems, _eventAmount);
        ApplyEventItemsToView();
    }

    void ApplyEventItemsToView() => View?.PlayOnEventCurrencyView.SetEventItems(_eventItems, _eventAmount);

    sealed class LandmarkState
    {
        public Economy? Economy { get; set; }
        public SightsItemConfig? SightsItemConfig { get; set; }
        public float? Progress { get; set; }
        public string? TextType { get; set; }
        public string? TextValue { get; set; }
        public bool HasAny => ToData().HasAny;

        public LandmarkPlayOnSectionData ToData() => new(Economy, SightsItemConfig, Progress, TextType, TextValue);

        public void Clear()
        {
            Economy = null;
            SightsItemConfig = null;
            Progress = null;
            TextType = null;
            TextValue = null;
        }
    }

    sealed class JobState
    {
        public JobPlayOnSectionData Data { private get; set; }
        public bool HasAny => Data.HasAny;

        public JobPlayOnSectionData ToData() => Data;

        public void Clear() => Data = default;
    }
}
