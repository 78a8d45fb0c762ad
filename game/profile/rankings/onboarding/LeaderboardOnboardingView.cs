/*
 * Builds the page that lists the ways to score. The constructor lays the items out in the order of
 * `Lines`, still without title or points. The controller then calls `SetAndAnimateTitle` and
 * `InitScores`, which goes through `Lines` again with the current configuration and lets each item
 * show its points and fade in. So `Lines` settles both the order on the page and the order of
 * appearance.
 */
namespace Wendlow;

/// Everything that earns points, one line after the other.
public sealed class LeaderboardOnboardingView : AnimationView
{
    readonly Popup _popup;

    /// <summary>
    /// The property initialisers have run by now, so the items and `HeaderText` exist.
    /// `Lines(new())` serves only for its items here; the points of that fresh `ScoreConfig` are
    /// dropped.
    /// </summary>
    public LeaderboardOnboardingView()
    {
        // Their points come with `InitScores`.
        var lines = new Grid { Gap = new(Gaps.XS), Least = 740, Children = [.. Lines(new()).Select(line => line.Item)] };
        _popup = AddPopup(new Popup(width: 920) { Broad = Sizes.BroadPopup, Children = [lines] });
        // The controller runs with `backEnabled: false`, so Escape closes the page by way of this
        // button.
        BackButton.Shortcuts = [Key.Escape];
        HeaderText.SetGraphics(BigHeaderText.Golden);
        _popup.Card.Add(HeaderText);
    }

    public Button BackButton => _popup.Close;

    /// <summary>
    /// Stays inactive until `SetAndAnimateTitle` gives it a text, so no empty title shows during
    /// the controller's short wait.
    /// </summary>
    public BigHeaderText HeaderText { get; } =
        new(size: 80) { Anchor = Anchor.Top, Pivot = new(0.5f), Size = new(740, 140), Offset = new(0, Gaps.S), Active = false };

    public LeaderboardOnboardingViewItem LocalStepItem { get; } = new(Icons.Team, "LeaderboardOnboarding/Local");
    public LeaderboardOnboardingViewItem EasyQuestionItem { get; } = new(Picture.Shipped("light-bulb"), "LeaderboardOnboarding/Easy");
    public LeaderboardOnboardingViewItem MediumQuestionItem { get; } = new(Picture.Shipped("thinking-face"), "LeaderboardOnboarding/Medium");
    public LeaderboardOnboardingViewItem HardQuestionItem { get; } = new(Picture.Shipped("brain"), "LeaderboardOnboarding/Hard");
    public LeaderboardOnboardingViewItem WorldQuestionItem { get; } = new(Picture.Shipped("globe-showing-europe-africa"), "LeaderboardOnboarding/World");
    public LeaderboardOnboardingViewItem JobCompletedItem { get; } = new(Picture.Shipped("briefcase"), "LeaderboardOnboarding/Job");
    public LeaderboardOnboardingViewItem LandmarkCompletedItem { get; } = new(Picture.Shipped("classical-building"), "LeaderboardOnboarding/Landmark");
    public LeaderboardOnboardingViewItem CityKnowledge1Item { get; } = new(Picture.Shipped("open-book"), "LeaderboardOnboarding/Knowledge1");
    public LeaderboardOnboardingViewItem CityKnowledge2Item { get; } = new(Picture.Shipped("books"), "LeaderboardOnboarding/Knowledge2");
    public LeaderboardOnboardingViewItem CityKnowledge3Item { get; } = new(Icons.Knowledge, "LeaderboardOnboarding/Knowledge3");
    public LeaderboardOnboardingViewItem CardItem { get; } = new(Icons.CityCards, "LeaderboardOnboarding/Card");
    public LeaderboardOnboardingViewItem CardPackItem { get; } = new(Picture.Shipped("art:card-pack"), "LeaderboardOnboarding/Pack");
    public LeaderboardOnboardingViewItem CollectSouvenirs { get; } = new(Icons.Souvenir, "LeaderboardOnboarding/Souvenir");

    public void SetAndAnimateTitle(string text)
    {
        HeaderText.SetText(text);
        HeaderText.Active = true;
        HeaderText.Animate(0.6f);
    }

    public void InitScores()
    {
        // The items share this static delay, and each shown line adds 0.2 to it. Without the
        // reset, the 2.6 seconds left by thirteen shown lines would hold back the first line of
        // the next opening.
        LeaderboardOnboardingViewItem.Delay = 0;
        // A line worth 0 points or less is hidden and takes no turn: with 5, 0 and 3 points the
        // first starts at 0 s and the third at 0.2 s.
        foreach (var (item, points) in Lines(ScoreConfig.Current))
            item.SetReward(points);
    }

    (LeaderboardOnboardingViewItem Item, int Points)[] Lines(ScoreConfig scores) =>
    [
        (LocalStepItem, scores.ScorePerLocalStep),
        (EasyQuestionItem, scores.ScorePerEasyQuestions),
        (MediumQuestionItem, scores.ScorePerMediumQuestions),
        (HardQuestionItem, scores.ScorePerHardQuestions),
        (WorldQuestionItem, scores.ScorePerWorldQuestions),
        (JobCompletedItem, scores.ScorePerJobCompleted),
        (LandmarkCompletedItem, scores.ScorePerLandmarkCompleted),
        (CityKnowledge1Item, scores.ScorePerCityKnowledge1),
        (CityKnowledge2Item, scores.ScorePerCityKnowledge2),
        (CityKnowledge3Item, scores.ScorePerCityKnowledge3),
        (CardItem, scores.ScorePerCard),
        (CardPackItem, scores.ScorePerCardPack),
        (CollectSouvenirs, scores.ScorePerSouvenir),
    ];
}
