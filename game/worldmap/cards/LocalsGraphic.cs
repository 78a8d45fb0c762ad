namespace Wendlow;

/// The locals of a city, shoulder to shoulder.
public sealed class LocalsGraphic : Node2D
{
    const int Slots = 5;
    const float Face = 92, Step = 52;

    readonly LoadingBackgroundImage[] _localsImages = [.. Enumerable.Range(0, Slots).Select(Slot)];

    public LocalsGraphic()
    {
        Size = new(Face + Step * (Slots - 1), Face);
        // Who stands in the middle stands in front.
        Children = [.. _localsImages.OrderByDescending(image => Math.Abs(image.Offset.X))];
    }

    /// With a home screen it shows the locals of the city on the table whenever it appears.
    public HomeViewController? AutoInitFrom { get; init; }

    public void SetLocals(CityConfig? cityConfig, BackgroundImageCache imageCache)
    {
        foreach (var (index, person) in (cityConfig?.HelpCityPersonItemConfigs ?? []).Index())
        {
            if (person.GetItemVisualConfig(VisualContexts.Usual) is not HelpCityPersonItemVisuals visuals)
            {
                Log.Error($"No visuals found for person {person.TypeName}");
                return;
            }
            if (index == Slots)
                return;
            _localsImages[index].Init(imageCache, visuals.PersonImageURL);
        }
    }

    protected override void Appeared()
    {
        if (AutoInitFrom is { } home)
            SetLocals(home.GetCurrentCity(), home.CurrentCityImageCache);
    }

    static LoadingBackgroundImage Slot(int index) =>
        new() { Solid = false, DieCut = true, Anchor = Anchor.Center, Size = new(Face), Offset = new((index - Slots / 2) * Step, 0) };
}
