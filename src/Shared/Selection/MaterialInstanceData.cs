namespace Pallmere.Shared.Selection;

/// <summary>A generated material and the number of renderers that use it.</summary>
public sealed class MaterialInstanceData(int hashCode)
{
    public Material? OriginalMaterial { get; init; }

    public Material? InstancedMaterial { get; set; }

    public int ReferenceCount { get; set; }

    public override int GetHashCode() => hashCode;
}
