namespace Pallmere.Game.People;

/// <summary>Shows how long the home stays empty after a guest has left.</summary>
public sealed class NpcHomeCooldownRunningView : Component
{
    [UiRef] public CooldownView CooldownView = null!;
    [UiRef] public PremiumButtonUpdateView SkipButton = null!;

    public void Show(ProcessId processId)
    {
        SceneObject.ActiveSelf = true;
        CooldownView.StartUpdate(processId);
        SkipButton.Show(processId);
    }

    public void Close()
    {
        CooldownView.StopUpdate();
        SkipButton.Close();
        SceneObject.ActiveSelf = false;
    }
}
