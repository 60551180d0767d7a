/*
 * Identifies a screen by an asset name, but equality stays by reference, so callers must reuse the
 * instance.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

public sealed class AssetNameUiDefinition(string assetName, OpenBehaviour openBehaviour = OpenBehaviour.Modal) : IUiDefinition
{
    public string AssetName { get; } = assetName;

    public OpenBehaviour OpenBehaviour { get; } = openBehaviour;

    public override string ToString() => AssetName;
}
