namespace Pallmere.Game.World;

/// <summary>Opens the storage directly, without the HUD's chart, and doesn't wait for it.</summary>
[Spare]
public sealed class ShowStorageScreenStateChart() : BaseActionStateChart("OpenScreen")
{
    [Install] public IUiServiceWrapper UiService = null!;

    public required UiViewType StorageScreenViewType { get; init; }

    protected override void Act() => UiService.OpenUi(StorageScreenViewType, new StorageInitialData(WorldObject.ZoneType));
}
