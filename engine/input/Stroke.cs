namespace Engine;

/// Letters that were typed, or a key with what was held when it was struck. One that writes comes before its letters, which are a stroke of their own.
public readonly record struct Stroke(Key Key, string Text = "", bool Commanding = false, bool Shifting = false);
