namespace Engine;

/// Letters that were typed, or a key. One that writes comes before its letters, which are a stroke of their own.
public readonly record struct Stroke(Key Key, string Text = "");
