namespace Tallymar;

public readonly record struct ItemViewIconInfo(string Context, Picture? Icon);
