namespace Workshop;

/// What the pictures of a city are composed of.
sealed record CityPlan(int Id, CityPlan.View Scene, CityPlan.Sight[] Landmarks, CityPlan.Local[] Locals)
{
    public sealed record View(string Sky, string Ground, string? Water, string[] Icons);
    public sealed record Sight(int No, string Picture);
    public sealed record Local(int No, string Color);
}
