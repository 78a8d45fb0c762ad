namespace Wendlow;

/// A pack for so many spare cards. Some dice may come with it.
public sealed record DuplicatesOffer(CardPackItemConfig Pack, int Price, int Dice = 0);
