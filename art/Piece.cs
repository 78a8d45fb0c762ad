namespace Workshop;

/// One file of the archive. As long as the recipe stays the same, it is not made again.
sealed record Piece(string Name, string Recipe, Func<byte[]> Make);
