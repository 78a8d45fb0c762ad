namespace Wendlow;

public enum CityRoadmapItemViewState
{
    Locked = 0,
    Unlocked = 1,
    UnlockedAnimated = 2,
    CanTravelTo = 3,
}

/// One city of the journey: its picture, its name, and the buttons that lead there. Whoever makes one gives it its look.
/// Both buttons report the same click; the look says which of them is seen when.
public class CityRoadmapItemView : Node2D, IClickableItemView
{
    Action<IClickableItemView>? _onVisit;

    public CityRoadmapItemView()
    {
        VisitButton1.Clicked += Visit;
        VisitButton2.Clicked += Visit;
    }

    public CityConfig CityConfig { get; private set; } = null!;
    public StateChanger<CityRoadmapItemViewState> UnlockStateChanger { get; init; } = new();
    public BoolStateChanger? RotateDirectionStateChanger { get; init; }

    public LoadingBackgroundImage BackgroundImageTransform { get; } = new() { Solid = false, Fit = Fit.Cover };
    public PushButton VisitButton1 { get; } = new();
    public PushButton VisitButton2 { get; } = new();
    public IReadOnlyList<Label> NameTexts { get; init; } = [];
    public Label? XpRequirementText { get; init; }

    /// `chooseCityEnabled` is for the cards of the world map, which offer more then.
    public virtual void Init(CityConfig cityConfig, int unlockXP, bool canChooseCity, bool chooseCityEnabled, BackgroundImageCache backgroundImageCache)
    {
        CityConfig = cityConfig;
        UnlockStateChanger.SetState(cityConfig.IsUnlocked ? CityRoadmapItemViewState.Unlocked
            : canChooseCity ? CityRoadmapItemViewState.CanTravelTo
            : CityRoadmapItemViewState.Locked);
        foreach (var text in NameTexts)
            text.Text = cityConfig.CityName;
        XpRequirementText?.Text = unlockXP.ToString();
        BackgroundImageTransform.Init(backgroundImageCache, cityConfig.ListImageReference);
    }

    public virtual void RegisterCallback(Action<IClickableItemView> action) => _onVisit += action;

    public virtual void UnregisterCallback() => _onVisit = null;

    void Visit() => Guard.CallAll(_onVisit, this);
}
