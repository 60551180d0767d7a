namespace Pallmere.Engine.Rendering;

/// <summary>
/// How a surface looks: a shader with its switches and values. Renderers with the same mesh and material are drawn together.
/// </summary>
public sealed class Material : EngineObject
{
    public const int OpaqueQueue = 2000;
    public const int LastOpaqueQueue = 2500;
    public const int TransparentQueue = 3000;

    public static readonly ShaderProperty ColorProperty = "_Color";

    /// <summary>
    /// The bits that the surface writes to the stencil buffer. Surfaces with the bit <see cref="OutlineStencil"/> get an outline.
    /// </summary>
    public static readonly ShaderProperty StencilMaskProperty = "_StencilMask";

    /// <summary>
    /// The stencil operation where something nearer hides the surface: 0 keeps the value, 1 sets it to zero, 2 replaces it, and so on.
    /// </summary>
    public static readonly ShaderProperty StencilZFailProperty = "_StencilZFail";

    /// <summary>
    /// Draws only where surfaces have marked the stencil buffer with this bit, even behind other things, and removes the mark. For boxes
    /// around whole groups.
    /// </summary>
    public static readonly ShaderProperty StencilReadProperty = "_StencilRead";

    public const int OutlineStencil = 2;

    private readonly Dictionary<(Pass, ulong), ShaderProgram> _programs = [];
    private string[] _switches = [];

    /// <summary>The name of a shader in the folder Shaders.</summary>
    public Material(string shader = "Lit")
    {
        Shader = shader;
        Color = Color.White;
    }

    public string Name { get; set; } = "";

    public string Shader
    {
        get;
        set
        {
            field = value;
            _programs.Clear();
        }
    }

    /// <summary>The switches with which the shader is compiled, such as "WIND".</summary>
    public IReadOnlyList<string> Switches
    {
        get => _switches;
        set
        {
            _switches = [.. value];
            _programs.Clear();
        }
    }

    public ShaderValues Values { get; } = new();

    public Color Color
    {
        get => Values.Get(ColorProperty);
        set => Values.Set(ColorProperty, value);
    }

    /// <summary>
    /// Materials with a lower queue are drawn first. From <see cref="TransparentQueue"/> on, colours blend and the farthest objects are
    /// drawn first.
    /// </summary>
    public int Queue { get; set; } = OpaqueQueue;

    /// <summary>Whether faces are also visible from behind.</summary>
    public bool IsTwoSided { get; set; }

    internal bool IsTransparent => Queue >= TransparentQueue;

    /// <summary>A copy that can be changed without affecting other renderers.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader);
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Copies everything but the name from another material.</summary>
    public void CopyFrom(Material other)
    {
        Shader = other.Shader;
        Switches = other._switches;
        Queue = other.Queue;
        IsTwoSided = other.IsTwoSided;
        Values.CopyFrom(other.Values);
    }

    /// <summary>Marks the material as gone. It must not be used any more.</summary>
    public void Destroy() => IsDestroyed = true;

    internal ShaderProgram ProgramFor(Pass pass)
    {
        var key = (pass, ShaderGlobals.State);
        if (_programs.TryGetValue(key, out var program) && program.IsValid)
            return program;
        return _programs[key] = ShaderProgram.Get(Shader, pass switch
        {
            Pass.Depth => [.. _switches, "DEPTH"],
            Pass.Outline => [.. _switches, "OUTLINE"],
            >= Pass.Screen => [.. _switches, $"PASS{pass - Pass.Screen}"],
            _ => _switches,
        });
    }
}
