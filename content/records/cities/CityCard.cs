namespace Wendlow.Content;

/// What a traveller would write home about, with one true sentence.
public sealed class CityCard(JsonEntry entry, int city)
{
    public int Id { get; } = City.Number(entry, city, 5);
    public string Name { get; } = entry.Text("name");

    /// 0 common to 4 legendary.
    public int Rarity { get; } = entry.Whole("rarity", 0, 4);
    public string Picture { get; } = entry.Picture("picture");
    public string Text { get; } = entry.Text("text");
}
