namespace Pallmere.Engine.Rendering;

/// <summary>The name of a shader in the folder Shaders, for code that loads it as an asset.</summary>
public sealed record Shader(string Name);
