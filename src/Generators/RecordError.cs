using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Pallmere.Generators;

/// <summary>
/// The reason why a record can't have a format. Its place is stored as plain numbers, so that errors can be compared between builds.
/// </summary>
internal record struct RecordError(string Message, string Path, TextSpan Span, LinePositionSpan Lines)
{
    private static readonly DiagnosticDescriptor Descriptor = new(
        "JSON001", "A marked record has no JSON format", "{0}", "JSON", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public static RecordError? Find(RecordModel record)
    {
        if (FindMessage(record) is not { } message)
            return null;

        var place = record.Type.Locations[0].GetLineSpan();
        return new RecordError(message, place.Path, record.Type.Locations[0].SourceSpan, place.Span);
    }

    public readonly Diagnostic ToDiagnostic() => Diagnostic.Create(Descriptor, Location.Create(Path, Span, Lines), Message);

    private static string? FindMessage(RecordModel record)
    {
        // A record's members must be in one file, because the compiler may read the files in any order and the members' order is that of
        // the keys.
        var scattered = record.Members.Select(member => member.Symbol)
            .GroupBy(member => member.ContainingType, SymbolEqualityComparer.Default)
            .FirstOrDefault(members => members.Select(member => member.Locations[0].SourceTree).Distinct().Count() > 1);
        if (scattered is not null)
            return $"The members of {scattered.Key!.Name} lie in several files: the order of its JSON keys is not certain";

        var unknown = record.Constructor?.Parameters.FirstOrDefault(parameter => record.FindMember(parameter) is null);
        return unknown is null ? null : $"{record.Type.Name} has no member for the parameter '{unknown.Name}' of its constructor";
    }
}
