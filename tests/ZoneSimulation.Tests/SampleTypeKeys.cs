using System.Runtime.CompilerServices;
using Modules.GameEnums;
using Pallmere.ZoneSimulation.Tests.StageGenerator;

namespace Pallmere.ZoneSimulation.Tests;

/// <summary>What the design data says of the types that the tests use. The look-up is one for the whole process.</summary>
internal static class SampleTypeKeys
{
    [ModuleInitializer]
    public static void Initialize() => new ZoneEnumsMapping
    {
        ArchetypeEntries = [new() { ZoneType = ZoneArchetype.Collectable, Keys = [SampleRift.Bush, SampleRift.Tree, SampleRift.Rock] }],
        GroupEntries = [new() { ZoneType = ZoneTypeNames.Group.UnlockFeature, Keys = [ZoneTypeNames.Key.GuildFeature] }],
    }.Initialize();
}
