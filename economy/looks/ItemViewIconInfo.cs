namespace Tallymar;

/// The picture of an item in one place.
public readonly record struct ItemViewIconInfo(string Context, Picture? Icon);
