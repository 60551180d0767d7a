/*
 * Plays the inherited sound whenever something is dropped on the element.
 */
namespace Pallmere.Shared.Audio;

[Spare]
public sealed class DropAudioTrigger : ScriptedAudioTrigger, IDropHandler
{
    public void OnDrop(PointerData pointer) => Play();
}
