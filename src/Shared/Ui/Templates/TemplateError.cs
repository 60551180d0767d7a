using System.Xml;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>What is wrong with a template, and where.</summary>
public sealed record TemplateError(string File, int Line, int Column, string Message)
{
    internal static TemplateError At(string file, IXmlLineInfo place, string message) => new(file, place.LineNumber, place.LinePosition, message);

    public override string ToString() => $"{File}({Line},{Column}): {Message}";
}

/// <summary>An attribute has a value that it can't have.</summary>
internal sealed class TemplateValueException(string message) : Exception(message);
