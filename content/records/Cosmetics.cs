namespace Wendlow.Content;

/// Faces and colours of the players. Players store positions in these lists: only ever append.
public sealed class Cosmetics(JsonEntry entry)
{
    public IReadOnlyList<Avatar> Avatars { get; } = entry.Many("avatars", it => new Avatar(it), 1);
    public IReadOnlyList<AvatarColor> Colors { get; } = entry.Many("colors", it => new AvatarColor(it), 1);
}

/// A face to travel with; its id is also its item type.
public sealed class Avatar(JsonEntry entry)
{
    public string Id { get; } = entry.Unique("item type", "id", entry.Text("id"));
    public string Name { get; } = entry.Text("name");
    public string Picture { get; } = entry.Picture("picture");
    public int Rarity { get; } = entry.Whole("rarity", 0, 4);

    /// Owned from the start.
    public bool Free { get; } = entry.Has("free") && entry.Flag("free");
}

/// The ground behind a face; its id is also its item type.
public sealed class AvatarColor(JsonEntry entry)
{
    public string Id { get; } = entry.Unique("item type", "id", entry.Text("id"));
    public string Name { get; } = entry.Text("name");
    public string Color { get; } = entry.Color("color");
}
