namespace Pallmere.Shared.Audio;

/// <summary>
/// Plays a sound when its element is clicked. On a control, it replaces the usual sound and only plays when that one would.
/// </summary>
public sealed class ClickAudioTrigger : ScriptedAudioTrigger, IClickHandler
{
    public void OnPointerClick(PointerData pointer)
    {
        if (Get<Control>() == null)
            Play();
    }
}
