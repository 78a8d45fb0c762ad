namespace Wendlow.Content;

/// What a traveller would write home about, with one true sentence.
public sealed class CityCard(Row row, int city)
{
    public int Id { get; } = City.Number(row, city, 5);
    public string Name { get; } = row.Text("name");

    /// 0 common to 4 legendary.
    public int Rarity { get; } = row.Whole("rarity", 0, 4);
    public string Picture { get; } = row.Picture("picture");
    public string Text { get; } = row.Text("text");
}
