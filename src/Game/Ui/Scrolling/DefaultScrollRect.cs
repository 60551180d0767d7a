namespace Pallmere.Game.Ui;

/// <summary>A scroll view with its own wheel speed, which is reversed in some browsers.</summary>
[Spare]
public sealed class DefaultScrollRect : ScrollView
{
    /// <summary>The sensitivity that stands for a normal wheel step.</summary>
    public const float DefaultScrollSensitivity = 30;

    public float ScrollSpeed { get; set => SetupScrolling(field = value, ReverseScrollDirectionInWebGL); } = 1;

    public bool ReverseScrollDirectionInWebGL { get; set => SetupScrolling(ScrollSpeed, field = value); }

    public float ScrollSensitivity => WheelSensitivity * DefaultScrollSensitivity;

    private void SetupScrolling(float speed, bool isReversed) =>
        WheelSensitivity = isReversed && ApplicationHelper.IsWebGL() ? -speed : speed;
}
