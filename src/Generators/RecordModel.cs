using Microsoft.CodeAnalysis;

namespace Pallmere.Generators;

/// <summary>A record as its JSON format sees it.</summary>
internal sealed class RecordModel
{
    private const string IgnoreAttribute = "Pallmere.Core.Json.FormatIgnoreAttribute";

    public RecordModel(INamedTypeSymbol type)
    {
        Type = type;
        Members = [.. FindMembers(type)];
        Constructor = IsWriteOnly || type.IsValueType ? null : FindConstructor(type);
    }

    public INamedTypeSymbol Type { get; }

    public IReadOnlyList<MemberModel> Members { get; }

    /// <summary>The constructor that takes the members, if there is none without parameters.</summary>
    public IMethodSymbol? Constructor { get; }

    public bool IsWriteOnly => Type.IsAbstract;

    /// <summary>
    /// Whether members are set after the closing brace has been read. Setters that contain code run then, in the order of the keys.
    /// </summary>
    public bool IsBuiltAtEnd => Constructor is not null || Members.Any(member => member.Target == MemberTarget.ComputedSetter);

    public string Name => Type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    public string FormatterName => Type.ContainingType is { } outer ? $"{outer.Name}_{Type.Name}Formatter" : $"{Type.Name}Formatter";

    public string? Namespace => Type.ContainingNamespace.IsGlobalNamespace ? null : Type.ContainingNamespace.ToDisplayString();

    public MemberModel? FindMember(IParameterSymbol parameter) =>
        Members.FirstOrDefault(member => string.Equals(member.Name, parameter.Name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Returns the type's own members before those that it inherits. An interface only has its own.</summary>
    private static IEnumerable<MemberModel> FindMembers(INamedTypeSymbol type)
    {
        var names = new HashSet<string>();
        for (var owner = type; owner is not null; owner = owner.BaseType)
        {
            foreach (var member in owner.GetMembers())
            {
                if (IsKey(member) && names.Add(member.Name))
                    yield return new MemberModel(member);
            }
        }
    }

    private static bool IsKey(ISymbol member) =>
        member is IFieldSymbol or IPropertySymbol { IsIndexer: false, GetMethod.DeclaredAccessibility: Accessibility.Public }
        && member is { IsStatic: false, DeclaredAccessibility: Accessibility.Public }
        && !member.GetAttributes().Any(attribute => attribute.AttributeClass?.ToDisplayString() == IgnoreAttribute);

    private static IMethodSymbol? FindConstructor(INamedTypeSymbol type)
    {
        var open = type.InstanceConstructors.Where(constructor => constructor.DeclaredAccessibility == Accessibility.Public).ToList();
        return open.Any(constructor => constructor.Parameters.IsEmpty) ? null : open.FirstOrDefault();
    }
}
