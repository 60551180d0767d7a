namespace Com.Tarvosk.Core.Frontend.Localization;

public static class LocalizationMeshText
{
    /// <summary>Makes the current service refresh all components with several texts when its language changes.</summary>
    public static void Enable() => LocalizationService.Instance.OnLocalizationLoaded += UpdateComponents;

    public static void UpdateComponents(Locale locale)
    {
        foreach (var component in LoadedScenes.FindAll<MultiLocalizeMeshTextComponent>(includeInactive: true))
            component.UpdateComponent();
    }
}
