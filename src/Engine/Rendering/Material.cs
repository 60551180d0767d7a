namespace Pallmere.Engine.Rendering;

/// <summary>How a surface looks: a shader with its switches and values. Renderers that share mesh and material are drawn together.</summary>
public sealed class Material : EngineObject
{
    public const int OpaqueQueue = 2000;
    public const int LastOpaqueQueue = 2500;
    public const int TransparentQueue = 3000;

    public static readonly ShaderProperty ColorProperty = "_Color";

    /// <summary>What the surface leaves in the stencil buffer. Surfaces with the bit <see cref="OutlineStencil"/> get an outline.</summary>
    public static readonly ShaderProperty StencilMaskProperty = "_StencilMask";

    /// <summary>The stencil operation where something nearer hides the surface: 0 keeps, 1 zeroes, 2 replaces and so on.</summary>
    public static readonly ShaderProperty StencilZFailProperty = "_StencilZFail";

    /// <summary>
    /// Colours only what surfaces marked with this bit in the stencil buffer, even behind others, and takes the mark away. For boxes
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

    /// <summary>What the shader is compiled with, such as "WIND".</summary>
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
    /// Lower queues are drawn first. From <see cref="TransparentQueue"/> on, the farthest objects come first and colours blend.
    /// </summary>
    public int Queue { get; set; } = OpaqueQueue;

    /// <summary>Faces show from behind too.</summary>
    public bool IsTwoSided { get; set; }

    internal bool IsTransparent => Queue >= TransparentQueue;

    /// <summary>A material of its own, to be changed without touching the others.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader);
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Takes over everything but the name.</summary>
    public void CopyFrom(Material other)
    {
        Shader = other.Shader;
        Switches = other._switches;
        Queue = other.Queue;
        IsTwoSided = other.IsTwoSided;
        Values.CopyFrom(other.Values);
    }

    /// <summary>Nobody may use it from now on.</summary>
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
