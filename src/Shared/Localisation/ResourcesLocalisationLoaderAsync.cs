namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Loads the same texts in a later frame, for moments in which a long read would be visible.</summary>
[Spare]
public class ResourcesLocalisationLoaderAsync : ResourcesLocalisationLoader
{
    protected override void LoadImpl(Action<LocalizationDataCollection> onLoaded, Action? onFailed, string path) =>
        BuiltInResources.Load(path).WhenDone(load =>
            HandleLoadedLocalisationDataCollection(load.Result as LocalizationDataCollection, onLoaded, onFailed));
}
