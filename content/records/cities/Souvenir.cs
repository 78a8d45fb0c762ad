/*
 * Reads a souvenir from its entry; `SpecialSouvenir` passes 9999 as the city, so its no 7 becomes
 * 9999407.
 */
namespace Wendlow.Content;

/// Something to bring home.
public class Souvenir(JsonEntry entry, int city)
{
    public int Id { get; } = City.Number(entry, city, 4);
    public string Name { get; } = entry.Text("name");
    public string Text { get; } = entry.Text("text");
    public string Picture { get; } = entry.Picture("picture");
}
