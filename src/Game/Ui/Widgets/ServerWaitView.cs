namespace Pallmere.Game.Ui;

/// <summary>A spinner for answers of the server. If an answer is late, it also says what the player is waiting for.</summary>
public sealed class ServerWaitView : Component
{
    private const float LateAfterSeconds = 5;

    [UiRef] public SceneObject Excuse = null!;

    protected override void OnEnabled()
    {
        Excuse.ActiveSelf = false;
        StartRoutine(ExplainIfLate());
    }

    private IEnumerator ExplainIfLate()
    {
        yield return new WaitForSeconds(LateAfterSeconds);
        Excuse.ActiveSelf = true;
    }
}
