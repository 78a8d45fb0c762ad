namespace Vistrel;

/// Always the same picture for the same thing.
public static class Icons
{
    public static Picture Cash => Picture.Shipped("dollar-banknote");
    public static Picture Dice => Picture.Shipped("game-die");
    public static Picture Shield => Picture.Shipped("shield");
    public static Picture Ticket => Picture.Shipped("ticket");
    public static Picture CityCards => Picture.Shipped("flower-playing-cards");
    public static Picture SpareCards => Picture.Shipped("card-file-box");
    public static Picture Souvenir => Picture.Shipped("nesting-dolls");
    public static Picture Favourite => Picture.Shipped("red-heart");
    public static Picture Gift => Picture.Shipped("wrapped-gift");
    public static Picture GoldenCrate => Picture.Shipped("art:chest");
    public static Picture Wheel => Picture.Shipped("art:wheel-of-fortune");
    public static Picture Film => Picture.Shipped("clapper-board");
    public static Picture EventScore => Picture.Shipped("star");
    public static Picture Streak => Picture.Shipped("fire");
    public static Picture Freeze => Picture.Shipped("snowflake");
    public static Picture Time => Picture.Shipped("alarm-clock");
    public static Picture Knowledge => Picture.Shipped("graduation-cap");
    public static Picture Repair => Picture.Shipped("hammer");
    public static Picture Tap => Picture.Shipped("backhand-index-pointing-up");
    public static Picture Team => Picture.Shipped("handshake");
    public static Picture TravelPass => Picture.Shipped("luggage");
    public static Picture GoldPass => Picture.Shipped("crown");
    public static Picture DiamondPass => Picture.Shipped("gem-stone");
}
