/*
 * Tells the loading and system popup services which views to open, by looking up view types by
 * name. The loading hints take one more step: Hint turns an icon name into a catalogue entry and a
 * definition that refers to it.
 */
using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.Ui;

/// <summary>Adds the loading screens and the general popups.</summary>
internal static class PopupContent
{
    /// <summary>
    /// A name here is used for both the icon and the text key, so a new hint needs both.
    /// </summary>
    private static readonly string[] HintIcons = ["wheat", "energy", "workbench", "quest", "hen", "map", "timer"];

    public static void AddTo(ContentBuilder content)
    {
        content.Services.LoadingScreenService = new LoadingScreenService
        {
            LoadingScreenType = Get("LoadingScreen"),
            LoadingStagesScreenViewType = Get("LoadingStagesScreenView"),
            LoadingScreenHints = Array.ConvertAll(HintIcons, Hint),
        };
        content.Services.SystemPopupService = new SystemPopupService
        {
            ZoneErrorViewType = Get("ErrorScreenView"),
            PublicZoneErrorViewType = Get("PublicErrorScreenView"),
            RetryScreen = Get("RetryConnectDialog"),
            VersionIncompatibleDialog = Get("VersionIncompatibleDialogView"),
            SwitchAccountPopupViewType = Get("SwitchAccountPopupView"),
            BanPopupViewType = Get("BanPopupView"),
            GenericInfoPopupView = Get("GenericPopupView"),
            GenericHeaderPopupView = Get("GenericHeaderPopupView"),
            OfflineIndicator = Get("OfflineIndicator"),
        };
    }

    /// <summary>
    /// For "wheat", the picture's address is LoadingHints/wheat and the text key is
    /// ui.loading.hint.wheat. The GUID must equal the catalogue address, because it is the link
    /// between the two. The icon is looked up inside the callback, and the ! asserts that it exists
    /// by then.
    /// </summary>
    private static LoadingHintDefinition Hint(string icon)
    {
        var address = $"LoadingHints/{icon}";
        Catalogue.Add(address, () => Icons.Find(icon)!);
        return new LoadingHintDefinition($"ui.loading.hint.{icon}", new SpriteAssetReference { GUID = address });
    }
}
