using Com.Tarvosk.Core.Frontend.CrashReporting;

namespace Pallmere.Game.Ui;

public interface IFallbackFontLoaderService;

/// <summary>
/// Loads additional fonts when a text first needs a character that the game's fonts don't have, asks the system for a font if they don't
/// have it either, and reports characters that no font has.
/// </summary>
public sealed class FallbackFontLoaderService : BaseService, IFallbackFontLoaderService
{
    [Install] public IAssetService AssetService = null!;

    public required ICrashReporter CrashReporter { get; init; }

    public AssetReference[] FallbackFonts { get; init; } = [];

    protected override void StartService() => Fonts.CharacterMissing += OnCharacterMissing;

    protected override void StopService() => Fonts.CharacterMissing -= OnCharacterMissing;

    private void OnCharacterMissing(int character, Label label)
    {
        if (Fonts.Fallbacks.Count > 0)
            TryReloadTextForCharacter(character, label);
        else
            AssetService.LoadAssetsAsync([.. FallbackFonts], () => Add(character, label), onFailed: static () => { });
    }

    private void Add(int character, Label label)
    {
        Fonts.Fallbacks.Clear();
        foreach (var reference in FallbackFonts)
            Fonts.Fallbacks.Add(AssetService.GetCachedAsset<Font>(reference)!);
        if (label.IsAlive())
            TryReloadTextForCharacter(character, label);
    }

    private void TryReloadTextForCharacter(int character, Label label)
    {
        if (Fonts.TrySupply(character))
        {
            label.Rebuild();
            return;
        }

        CrashReporter.LogNonFatal(
            $"{nameof(FallbackFontLoaderService)}.{nameof(TryReloadTextForCharacter)}.MissingCharacter: "
            + $"unicode character {character} is is missing in fonts, textpath: {label.SceneObject.ScenePath}, text: {label.Text}");
    }
}
