using Microsoft.CodeAnalysis;

namespace Pallmere.Generators;

/// <summary>Writes a formatter for every marked record, and the table by which an assembly's resolver finds them.</summary>
[Generator(LanguageNames.CSharp)]
public sealed class JsonFormatGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // The steps pass on texts, which the compiler can compare. An edit therefore only rewrites the formatters that it changes.
        var formats = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Pallmere.Core.Json.JsonRecordAttribute",
            (_, _) => true,
            (record, _) => GeneratedFormat.Create(new RecordModel((INamedTypeSymbol)record.TargetSymbol)));

        var resolvers = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Pallmere.Core.Json.JsonResolverAttribute",
            (_, _) => true,
            (resolver, _) => ResolverModel.Create((INamedTypeSymbol)resolver.TargetSymbol, resolver.Attributes[0]));

        context.RegisterSourceOutput(formats, (output, format) => format.AddTo(output));
        context.RegisterSourceOutput(
            resolvers.Combine(formats.Select((format, _) => format.Rows).Collect()),
            (output, pair) => output.AddSource($"{pair.Left.Name}.g.cs", pair.Left.WriteSource(pair.Right)));
    }
}

internal record struct GeneratedFormat(string FileName, string Source, string Rows, RecordError? Error)
{
    public static GeneratedFormat Create(RecordModel record)
    {
        if (RecordError.Find(record) is { } error)
            return new GeneratedFormat("", "", "", error);

        var formatter = record.Namespace is { } name ? $"{name}.{record.FormatterName}" : record.FormatterName;
        var rows = record.Members.SelectMany(member => ResolverRows.OfCollections(member.Type))
            .Prepend(ResolverRows.Row(record.Name, $"global::{formatter}"));
        return new GeneratedFormat($"{formatter}.g.cs", new FormatterText(record).ToString(), string.Join("\n", rows), null);
    }

    public readonly void AddTo(SourceProductionContext output)
    {
        if (Error is { } error)
            output.ReportDiagnostic(error.ToDiagnostic());
        else
            output.AddSource(FileName, Source);
    }
}
