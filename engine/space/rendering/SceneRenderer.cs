using Raylib_cs;

namespace Engine;

/// Draws the scene in two passes, shadows and colours. In each, one shader draws all models.
sealed class SceneRenderer
{
    const int ShadowSize = 1024;
    /// As many as `scene.frag` has room for.
    const int MostShades = 6;
    const int Front = 0, Back = 1;

    /// From depths of 0 to 1 to those of −1 to 1 that OpenGL wants.
    public static readonly Matrix4x4 FullDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// The light comes from the upper left of the viewer.
    static readonly Vector3 Lamp = Vector3.Normalize(new(-0.62f, 1.15f, -0.55f));

    readonly Shader _soft = new("scene.vert", "scene.frag", "soft.glsl");
    readonly Shader _shadow = new("shadow.vert", "shadow.frag");
    readonly SceneFrame _smooth = new(samples: 4), _plain = new(samples: 0);
    readonly uint _frame = Rlgl.LoadFramebuffer();
    readonly uint _shadows = Rlgl.LoadTextureDepth(ShadowSize, ShadowSize, false);
    readonly Vector4[] _shades = new Vector4[MostShades];
    Shader _scene;
    SceneFrame? _last;
    bool _shown, _rough;
    float _unit = 1;

    public SceneRenderer()
    {
        _scene = _soft;
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.FramebufferAttach(_frame, _shadows, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
    }

    /// What the last picture took, both passes counted.
    public int Calls { get; private set; }
    public int Triangles { get; private set; }

    /// For a scene that moves without a graphics card, where looking at the shadow map is a large part of the work.
    Shader Quick => field ??= new("scene.vert", "scene.frag", "quick.glsl");

    /// Puts what was drawn last onto the window.
    public void Show(int width, int height)
    {
        // Mixing the samples costs more than all of the interface, so for a scene that rests it is done once.
        if (_shown && _last == _smooth)
        {
            _smooth.CopyTo(_plain);
            _last = _plain;
        }
        _last?.ToWindow(width, height);
        _shown = true;
    }

    /// Draws what the camera sees for the window, or into a texture. `detail` is how wide and high it is drawn, as a share of the window.
    public void Draw(Stage stage, Camera camera, int width, int height, bool smooth, float detail = 1, RenderTexture? into = null)
    {
        Calls = 0;
        Triangles = 0;
        var ahead = Vector3.Transform(Vector3.UnitZ, camera.Pose.Turn);
        var yaw = MathF.Atan2(-ahead.X, ahead.Z);
        var (sin, cos) = MathF.SinCos(yaw);
        var pose = new Vector4(sin, cos, float.DegreesToRadians(camera.Lean), (float)(Game.Time % 3600));
        var sun = new Vector3(Lamp.X * cos - Lamp.Z * sin, Lamp.Y, Lamp.Z * cos + Lamp.X * sin);
        _unit = stage.Sky?.Unit ?? 1;
        _rough = !smooth;
        var target = camera.Target / _unit;
        var reach = camera.Reach * 2 / _unit;
        var fromSun = Matrix4x4.CreateLookAt(target + sun * 20, target, Vector3.UnitY) * Matrix4x4.CreateOrthographic(reach, reach, 5, 36) * FullDepth;

        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        DrawShadows(stage, fromSun, pose);

        var scale = into == null ? Math.Clamp(stage.RenderScale * detail, 0.1f, 1) : 1;
        var pixels = Vector2.Round(new Vector2(width, height) * scale);
        if (into != null)
            into.Begin();
        else
        {
            _last = scale < 1 || !smooth ? _plain : _smooth;
            _shown = false;
            _last.Begin((int)pixels.X, (int)pixels.Y);
        }
        Rlgl.EnableBackfaceCulling();
        _scene = detail < 1 ? Quick : _soft;
        _scene.Use();
        var lens = Matrix4x4.CreateScale(_unit) * camera.Look * camera.Lens((float)width / height);
        _scene.Set("lens", lens);
        _scene.Set("toShadow", fromSun);
        _scene.Set("pose", pose);
        _scene.Set("eye", camera.Pose.Place / _unit);
        _scene.Set("sun", sun);
        _scene.Set("screen", pixels);
        SetLight(stage, camera, target);
        SetShades(stage);
        _scene.Bind("shadows", 1, _shadows);
        DrawModels(stage, _scene, lens, casting: false);
        Rlgl.DisableFramebuffer();

        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.SetCullFace(Back);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
    }

    void DrawShadows(Stage stage, in Matrix4x4 fromSun, Vector4 pose)
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, ShadowSize, ShadowSize);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableBackfaceCulling();
        _shadow.Use();
        _shadow.Set("lens", fromSun);
        _shadow.Set("pose", pose);
        DrawModels(stage, _shadow, fromSun, casting: true);
        Rlgl.DisableFramebuffer();
    }

    void SetLight(Stage stage, Camera camera, Vector3 target)
    {
        var light = stage.Light;
        var sky = stage.Sky;
        _scene.Set("key", light == null ? Vector3.One : Linear(light.Color) * light.Strength);
        _scene.Set("above", Linear(sky?.Above ?? SKColors.LightGray));
        _scene.Set("below", Linear(sky?.Below ?? SKColors.Gray));
        _scene.Set("bright", 1 - (light?.Dim ?? 0));
        _scene.Set("haze", Plain(sky?.Haze ?? SKColors.White));
        _scene.Set("lantern", sky?.Lantern ?? default);
        _scene.Set("air", new Vector3(camera.Distance / _unit + 3, 1 / 26f, sky?.Night ?? 0));
        _scene.Set("pool", sky?.Pool ?? new(target.X, target.Z));
        if (stage.HeightMap is not { } heightMap)
            return;
        _scene.Set("area", new Vector4(heightMap.Min, 1 / heightMap.Size.X, 1 / heightMap.Size.Y));
        _scene.Bind("heights", 2, heightMap.Texture.Id);
    }

    void SetShades(Stage stage)
    {
        var count = 0;
        foreach (var shade in stage.Shades)
            if (shade.Radius > 0 && count < MostShades)
                _shades[count++] = new Vector4(shade.WorldPosition, shade.Radius) / _unit;
        _scene.Set("shade", _shades);
        _scene.Set("shades", count);
    }

    void DrawModels(Stage stage, Shader shader, in Matrix4x4 lens, bool casting)
    {
        var texture = default(SceneTexture);
        var inUnits = Matrix4x4.CreateScale(1 / _unit);
        var frustum = new Frustum(lens);
        foreach (var model in stage.Models)
        {
            if (model.Mesh is not { } mesh || casting && !model.Casts)
                continue;
            var world = model.World * inUnits;
            if (!frustum.Meets(mesh, world))
                continue;
            shader.Set("model", world);
            shader.Set("rise", model.Rise);
            if (!casting)
            {
                // Seen through the mirrored view, the outside of a body runs the other way round, unless the body itself is mirrored.
                Rlgl.SetCullFace(world.GetDeterminant() < 0 ? Back : Front);
                shader.Set("tint", new Vector4(Plain(model.Tint), model.Unlit));
                if (model.Texture != texture && model.Texture != null)
                    shader.Bind("print", 0, (texture = model.Texture).Id);
            }
            foreach (var part in mesh.Parts)
            {
                part.Draw(fromTop: _rough);
                Calls++;
                Triangles += part.Corners / 3;
            }
        }
    }

    static Vector3 Plain(SKColor color) => new Vector3(color.Red, color.Green, color.Blue) / 255;

    /// Squaring is a cheap way from colours to amounts of light.
    static Vector3 Linear(SKColor color) => Plain(color) * Plain(color);
}
