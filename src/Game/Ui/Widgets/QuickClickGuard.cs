namespace Pallmere.Game.Ui;

/// <summary>
/// Ignores all clicks in the first half second. It is used for elements that appear without being requested or that ask for diamonds. Every
/// control already ignores a double click that began before it appeared.
/// </summary>
public sealed class QuickClickGuard : Component, IPressHandler
{
    private const float Seconds = 0.5f;

    private double _shownAt;

    public bool LetsClicksThrough => Time.Now - _shownAt >= Seconds;

    public void OnPointerDown(PointerData pointer) => pointer.MayClick &= LetsClicksThrough;

    public void OnPointerUp(PointerData pointer) { }

    protected override void OnEnabled() => _shownAt = Time.Now;
}
