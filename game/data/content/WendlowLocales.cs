namespace Wendlow;

/// The languages of the content, by the numbers that the service knows them by.
public enum WendlowLocales
{
    EnglishUS = 1,
    Swedish = 2,
    Danish = 3,
    Norwegian = 4,
    German = 5,
    English = 6,
}
