namespace Wendlow;

public enum TravelLineState
{
    Default = 0,
    Selected = 1,
}

/// A bow from one city of a list to another. The longer it is, the higher it swings. Only the gallery shows it: on the map the way is a `MapRoute`.
public sealed class TravelLine : Node2D
{
    const int Steps = 24;

    public TravelLine()
    {
        Children = [CurvedLineRenderer];
        StateChanger = new(new SetLineRendererColorStateSwitcher(CurvedLineRenderer, [new(0, Hues.Paper)], [new(0, Hues.Play)]));
        StateChanger.SetState(TravelLineState.Default);
    }

    /// How much higher the line swings for each unit between the cities.
    public float HeightOffset { get; init; } = 0.2f;
    public StateChanger<TravelLineState> StateChanger { get; }
    public Polyline CurvedLineRenderer { get; } = new() { Thickness = 10 };

    public void Init(CityItemView startCity, CityItemView endCity)
    {
        var start = startCity.Box.Center - Box.Center;
        var end = endCity.Box.Center - Box.Center;
        var rise = new Vector2(0, HeightOffset * Vector2.Distance(start, end));
        var shares = Enumerable.Range(0, Steps + 1).Select(i => (float)i / Steps);
        CurvedLineRenderer.Points = [.. shares.Select(t => Vector2.Lerp(start, end, t) + rise * (4 * t * (1 - t)))];
    }
}
