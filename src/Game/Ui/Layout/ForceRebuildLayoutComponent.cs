namespace Pallmere.Game.Ui;

/// <summary>Lays its element out again whenever it is switched on.</summary>
[Spare]
public sealed class ForceRebuildLayoutComponent : Component
{
    [Install] public IUiRebuildService UiRebuildService = null!;

    [UiRef] private readonly LayoutGroup[] _layoutGroups = [];

    public void ForceRebuildAll() => UiRebuildService.Register(_layoutGroups);

    protected override void OnEnabled() => ForceRebuildAll();
}
