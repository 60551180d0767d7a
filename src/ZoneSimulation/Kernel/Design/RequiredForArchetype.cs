/*
 * Marks a record type with an archetype that needs it, as metadata readable by reflection. One
 * type can carry the attribute several times, once for each archetype.
 */
namespace Modules.ZoneSimulation.Config;

/// <summary>Tells design tools which archetype needs this record.</summary>
[JsonRecord]
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true)]
public sealed class RequiredForArchetype : Attribute
{
    public ZoneArchetype RequiredFor;
    public bool IsOptional;

    /// <summary>
    /// With one argument the record counts as required, since isOptional defaults to false.
    /// </summary>
    public RequiredForArchetype(ZoneArchetype requiredFor, bool isOptional = false)
    {
        RequiredFor = requiredFor;
        IsOptional = isOptional;
    }
}
