namespace Pallmere.Pipeline;

/// <summary>A template for a new type key.</summary>
public abstract class TemplateToolZoneKeyType<TData>(ZoneArchetype archetype) : TemplateToolType<TData>, ITemplateToolZoneKeyType
    where TData : struct, IKeyTemplateData
{
    public ZoneArchetype TargetArchetype => archetype;
}
