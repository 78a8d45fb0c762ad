namespace Workshop;

/// How a sound is made. A beat is in seconds; a loop ends where it begins; room is the echo of the place; volume is a share of the usual loudness.
sealed record SoundRecipe(string Name, string[] Parts, double Beat = .1, bool Loop = false, double Room = 0, double Volume = 1)
{
    public Piece Piece => new(
        $"sounds/{Name}.wav", $"{string.Join('\n', Parts)} {Beat} {Loop} {Room} {Volume} {Sources.Of("sounds")}", () => Studio.Record(this));
}
