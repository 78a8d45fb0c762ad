namespace Engine;

/// Shows a mesh in the scene. Its values belong to this node and leave others with the same mesh alone.
public sealed class Model : Node3D
{
    Mesh? _mesh;
    SceneTexture? _texture;
    SKColor _tint = SKColors.White;
    float _unlit, _rise = 1;
    bool _casts = true;

    public Mesh? Mesh { get => _mesh; set => Paint(ref _mesh, value); }
    public SceneTexture? Texture { get => _texture; set => Paint(ref _texture, value); }
    public SKColor Tint { get => _tint; set => Paint(ref _tint, value); }

    /// 1 shows the plain colours, whatever the light is.
    public float Unlit { get => _unlit; set => Paint(ref _unlit, value); }

    /// 0 has all cards of the mesh lie flat, 1 standing; the near ones rise first.
    public float Rise { get => _rise; set => Paint(ref _rise, value); }

    /// Throws a shadow.
    public bool Casts { get => _casts; set => Paint(ref _casts, value); }

    private protected override void ShownChanged() => Stage.Show(this, Shown);
}
