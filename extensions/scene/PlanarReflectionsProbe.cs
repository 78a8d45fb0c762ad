namespace Olvix;

/// Draws the scene once more for each picture, as it is seen in a mirror through this node, and publishes that as a texture.
public sealed class PlanarReflectionsProbe : Node3D
{
    readonly Dictionary<Camera, RenderTexture> _camTextureMap = [];
    readonly HashSet<Camera> _ignoredCameras = [];

    /// The number in the texture's name.
    public int TargetTextureID { get; set; } = 1;

    /// Off: the mirror faces forward.
    public bool UseCustomNormal { get; set; }
    public Vector3 CustomNormal { get; set; }

    /// The texture's size as a share of the window's.
    public float ReflectionsQuality { get; set; } = 1;
    public float FarClipPlane { get; set; } = 1000;

    /// Off: the texture is never cleared.
    public bool RenderBackground { get; set; } = true;

    /// The camera behind the mirror, from the first picture on.
    public Camera? Probe { get; private set; }

    string TextureName => $"_PlanarReflectionsTex{TargetTextureID}";

    public static PlanarReflectionsProbe[] FindProbesRenderingTo(int id) =>
        [.. Scene.All<PlanarReflectionsProbe>().Where(probe => probe.TargetTextureID == id)];

    public static PlanarReflectionsProbe? FindProbeRenderingTo(int id) => FindProbesRenderingTo(id).FirstOrDefault();

    public void IgnoreCamera(Camera cam) => _ignoredCameras.Add(cam);

    public void UnignoreCamera(Camera cam) => _ignoredCameras.Remove(cam);

    public void ClearIgnoredList() => _ignoredCameras.Clear();

    public bool IsIgnoring(Camera cam) => _ignoredCameras.Contains(cam);

    /// Straight up if the custom one was left at zero; zero if it is too short to have a direction.
    public Vector3 GetNormal() =>
        !UseCustomNormal ? Forward
        : CustomNormal == Vector3.Zero ? Vector3.UnitY
        : CustomNormal.Length() <= 0.00001f ? Vector3.Zero
        : Vector3.Normalize(CustomNormal);

    /// Whether the camera gets a reflection. Those behind mirrors get none.
    public bool CheckCamera(Camera cam) => cam.ClipPlane == null && !IsIgnoring(cam);

    public void PreRender(Camera cam)
    {
        if (!CheckCamera(cam))
            return;
        if (!Probe.IsAlive())
            InitializeProbe();
        var normal = GetNormal();
        UpdateProbeSettings(cam);
        var texture = CreateRenderTexture(cam);
        UpdateProbeTransform(cam, normal);
        CalculateObliqueProjection(normal);
        Probe!.Render(texture);
        RenderTexture.Globals[TextureName] = texture;
    }

    /// It is no part of any scene, so that it never becomes the main camera.
    public void InitializeProbe() => Probe = new() { Name = "PRCamera" + GetHashCode(), On = false };

    public void FinalizeProbe()
    {
        Probe?.DestroyNow();
        Probe = null;
    }

    public void UpdateProbeSettings(Camera cam)
    {
        Probe!.CopyFrom(cam);
        Probe.Farthest = FarClipPlane;
    }

    /// Returns the same texture again as long as its size is right.
    public RenderTexture CreateRenderTexture(Camera cam)
    {
        var width = Math.Max(1, (int)(ReflectionsQuality * Window.Size.X));
        var height = Math.Max(1, (int)(ReflectionsQuality * Window.Size.Y));
        if (!_camTextureMap.TryGetValue(cam, out var texture) || texture.Width != width || texture.Height != height)
        {
            texture?.Dispose();
            _camTextureMap[cam] = texture = new(width, height);
        }
        texture.Clears = RenderBackground;
        return texture;
    }

    public void UpdateProbeTransform(Camera cam, Vector3 normal)
    {
        Probe!.WorldPosition = WorldPosition + Vector3.Reflect(cam.WorldPosition - WorldPosition, normal);
        Probe.LookAlong(Vector3.Reflect(cam.Forward, normal), Vector3.Reflect(cam.Up, normal));
    }

    /// What lies behind the mirror is not seen in it.
    public void CalculateObliqueProjection(Vector3 normal) => Probe!.ClipPlane = new(normal, -Vector3.Dot(normal, WorldPosition));

    public void CleanupRenderTextures()
    {
        if (RenderTexture.Globals.TryGetValue(TextureName, out var published) && _camTextureMap.ContainsValue(published))
            RenderTexture.Globals.Remove(TextureName);
        foreach (var texture in _camTextureMap.Values)
            texture.Dispose();
        _camTextureMap.Clear();
    }

    protected override void Appeared() => Camera.BeginRendering += PreRender;

    protected override void Disappeared()
    {
        FinalizeProbe();
        Camera.BeginRendering -= PreRender;
    }

    protected override void Destroyed() => CleanupRenderTextures();
}
