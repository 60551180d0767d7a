namespace Pallmere.Engine.Input;

/// <summary>Which finger or mouse button a pointer event belongs to. Fingers count from 0.</summary>
public static class PointerId
{
    public const int LeftMouse = -1;
    public const int RightMouse = -2;
    public const int MiddleMouse = -3;
}
