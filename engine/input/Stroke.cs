namespace Engine;

/// Letters that were typed, or a key that writes nothing by itself.
public readonly record struct Stroke(Key Key, string Text = "");
