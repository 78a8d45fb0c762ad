namespace Wendlow;

/// How the three tracks of the travel pass are told apart.
public static class PassTracks
{
    extension(PassTierType track)
    {
        public SKColor Tone => track switch
        {
            PassTierType.Tier2 => Hues.Event,
            PassTierType.Tier1 => Hues.Gold,
            _ => Hues.Info,
        };

        public SKColor Ground => track == PassTierType.Free ? Hues.Paper : track.Tone.Pale(0.66f);

        public Picture? Icon => track switch
        {
            PassTierType.Tier2 => Icons.DiamondPass,
            PassTierType.Tier1 => Icons.GoldPass,
            _ => null,
        };

        public string Title => Terms.Get($"Pass/Track{track}");
    }
}
