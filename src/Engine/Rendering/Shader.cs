namespace Pallmere.Engine.Rendering;

/// <summary>Names a shader of the folder Shaders, for those who load it as an asset.</summary>
public sealed record Shader(string Name);
