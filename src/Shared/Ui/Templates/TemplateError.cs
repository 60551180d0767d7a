using System.Xml;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>A mistake in a template, with its place.</summary>
public sealed record TemplateError(string File, int Line, int Column, string Message)
{
    internal static TemplateError At(string file, IXmlLineInfo place, string message) =>
        new(file, place.LineNumber, place.LinePosition, message);

    public override string ToString() => $"{File}({Line},{Column}): {Message}";
}

/// <summary>Thrown when an attribute has an impossible value.</summary>
internal sealed class TemplateValueException(string message) : Exception(message);
