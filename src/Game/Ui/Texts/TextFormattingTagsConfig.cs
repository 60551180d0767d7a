/*
 * Carries the tags that the localization service passes to its formatter.
 */
namespace Pallmere.Game.Ui;

public sealed class TextFormattingTagsConfig : ConfiguredAsset
{
    public List<TextFormattingTag> Tags { get; init; } = [];
}
