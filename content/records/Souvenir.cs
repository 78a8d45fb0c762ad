/*
 * Reads a souvenir from its row, numbered with kind 4: no 5 of city 12 is 12405.
 */
namespace Wendlow.Content;

/// Something to bring home.
public sealed class Souvenir(Row row, int city)
{
    public int Id { get; } = City.Number(row, city, 4);
    public string Name { get; } = row.Text("name");
    public string Text { get; } = row.Text("text");
    public string Picture { get; } = row.Picture("picture");
}
