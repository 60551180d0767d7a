namespace Pallmere.Backend.Portal;

public enum ChangeEmailState
{
    NONE = 0,
    ACTIVE = 1,
    PENDING = 2,
    CONFIRMED = 3,
    ROLLED_BACK = 4,
}
