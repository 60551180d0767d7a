/*
 * Assigns a character to the portrait and plays one greeting, whether the model is loaded already
 * or arrives later.
 */
namespace Pallmere.Game.People;

/// <summary>Shows the model of a character, which greets the player as soon as it has loaded.</summary>
public sealed class NpcFigureView : Component
{
    private const float GreetingSeconds = 2.6f;

    [UiRef] public ZoneType3dUI NpcPortrait = null!;

    public int NpcAnimationActivity;

    public void Show(Key npc)
    {
        // Without a callback during the assignment, a model that is ready at once greets only
        // through the IsLoaded check below, not twice.
        NpcPortrait.ModelLoadedCallback = null;
        NpcPortrait.ZoneType = npc;
        NpcPortrait.ModelLoadedCallback = TriggerNpcAnimation;
        if (NpcPortrait.IsLoaded)
            TriggerNpcAnimation();
    }

    private void TriggerNpcAnimation()
    {
        if (!IsRunning)
            return;

        // Ends an earlier greeting, whose final return to activity 0 would otherwise cut this one
        // short.
        StopAllRoutines();
        StartRoutine(Greet());
    }

    private IEnumerator Greet()
    {
        NpcPortrait.TriggerActivity(NpcAnimationActivity);
        yield return new WaitForSeconds(GreetingSeconds);
        NpcPortrait.TriggerActivity(0);
    }
}
