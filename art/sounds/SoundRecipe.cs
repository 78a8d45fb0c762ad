namespace Workshop;

/// How a sound is made. Its group names the volume setting that it follows. A beat is in seconds; a loop ends where it begins; room is the echo of the place;
/// volume is a share of the usual loudness.
sealed record SoundRecipe(string Name, string Group, string[] Parts, double Beat = .1, bool Loop = false, double Room = 0, double Volume = 1)
{
    public Piece Piece => Group is not ("Music" or "effects")
        ? throw new Fault($"content/sounds, \"{Name}\": its group has to be \"Music\" or \"effects\".")
        : new($"sounds/{Name}.wav", $"{string.Join('\n', Parts)} {Beat} {Loop} {Room} {Volume} {Sources.Of("sounds")}", () => Studio.Record(this));
}
