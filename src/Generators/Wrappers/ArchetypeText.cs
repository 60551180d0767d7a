using Microsoft.CodeAnalysis;

namespace Pallmere.Generators;

/// <summary>
/// Writes the asset class of every archetype and the table of these classes, from rows that list each archetype's components.
/// </summary>
internal static class ArchetypeText
{
    public static string Write(IReadOnlyList<AttributeData> rows)
    {
        var components = rows.ToDictionary(
            row => row.ConstructorArguments[0].MemberName(),
            row => row.ConstructorArguments[1].Values.Select(value => new WrappedRecord((INamedTypeSymbol)value.Value!)).ToList());
        var archetypes = rows[0].ConstructorArguments[0].Type!.GetMembers().OfType<IFieldSymbol>()
            .Where(member => member.HasConstantValue && member.Name != "None")
            .Select(member => (member.Name, Components: components.TryGetValue(member.Name, out var found) ? found : []))
            .ToList();

        return $$"""
            {{archetypes.Lines(archetype => WriteClass(archetype.Name, archetype.Components))}}
            public static partial class ArchetypeInfo
            {
                private static partial Dictionary<ZoneArchetype, Info> GetRows() => new()
                {
            {{archetypes.Lines(archetype => WriteRow(archetype.Name, archetype.Components))}}
                };
            }
            """;
    }

    private static string WriteRow(string archetype, List<WrappedRecord> components) =>
        $"        [ZoneArchetype.{archetype}] = new(typeof({archetype}Data), "
        + $"[{string.Join(", ", components.Select(component => $"typeof({component.Name})"))}]),";

    private static string WriteClass(string archetype, List<WrappedRecord> components) => $$"""
        public sealed class {{archetype}}Data : ZoneKeyData
        {{components.Lines(component => $"    , IConfig<{component.Wrapper}, {component.Name}>")}}
        {
        {{components.Lines(WriteComponent)}}
            public override ZoneArchetype Archetype => ZoneArchetype.{{archetype}};

            protected internal override IEnumerable<IZoneKeyConfigWrapper?> GetRequiredConfigWrappers()
            {
        {{components.Lines(component => $"        yield return {FieldOf(component)};")}}
                yield break;
            }
        }

        """;

    private static string WriteComponent(WrappedRecord component) => $$"""
            private {{component.Wrapper}}? {{FieldOf(component)}};

            public void SetData({{component.Wrapper}}? data) => {{FieldOf(component)}} = data;

            {{component.Name}} IConfig<{{component.Name}}>.Config => ReadComponent({{FieldOf(component)}});

        """;

    private static string FieldOf(WrappedRecord component) =>
        $"_{char.ToLowerInvariant(component.Type.Name[0])}{component.Type.Name.Substring(1)}";
}
