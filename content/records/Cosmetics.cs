namespace Wendlow.Content;

/// Faces and colours of the players. Players store positions in these lists: only ever append.
public sealed class Cosmetics(Row row)
{
    public IReadOnlyList<Avatar> Avatars { get; } = row.Many("avatars", it => new Avatar(it), 1);
    public IReadOnlyList<AvatarColor> Colors { get; } = row.Many("colors", it => new AvatarColor(it), 1);
}

/// A face to travel with; its id is also its item type.
public sealed class Avatar(Row row)
{
    public string Id { get; } = row.Unique("item type", "id", row.Text("id"));
    public string Name { get; } = row.Text("name");
    public string Picture { get; } = row.Picture("picture");
    public int Rarity { get; } = row.Whole("rarity", 0, 4);

    /// Owned from the start.
    public bool Free { get; } = row.Has("free") && row.Flag("free");
}

/// The ground behind a face; its id is also its item type.
public sealed class AvatarColor(Row row)
{
    public string Id { get; } = row.Unique("item type", "id", row.Text("id"));
    public string Name { get; } = row.Text("name");
    public string Color { get; } = row.Color("color");
}
