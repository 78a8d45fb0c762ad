namespace Wendlow;

/// A picture that stands around a board. The game's own service sends none.
public sealed class LocationBackdropBackendData
{
    [JsonProperty("image_url")] public string? ImageUrl { get; set; }
    [JsonProperty("position_x")] public float PositionX { get; set; }
    [JsonProperty("position_y")] public float PositionY { get; set; }
    [JsonProperty("position_z")] public float PositionZ { get; set; }
    [JsonProperty("rotation_x")] public float RotationX { get; set; }
    [JsonProperty("rotation_y")] public float RotationY { get; set; }
    [JsonProperty("rotation_z")] public float RotationZ { get; set; }
    [JsonProperty("scale_x")] public float ScaleX { get; set; }
    [JsonProperty("scale_y")] public float ScaleY { get; set; }
    [JsonProperty("scale_z")] public float ScaleZ { get; set; }

    [JsonIgnore] public Vector3 Position => new(PositionX, PositionY, PositionZ);

    /// In degrees.
    [JsonIgnore] public Vector3 Rotation => new(RotationX, RotationY, RotationZ);
    [JsonIgnore] public Vector3 Scale => new(ScaleX, ScaleY, ScaleZ);
}
