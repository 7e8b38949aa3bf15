using Kiln;

namespace Vesk.Api;

/// <summary>The layout of the error window. It lies above everything, also above what locks the input.</summary>
static class ErrorWindow
{
    const int Order = 100;

    public static CallbackLogManager Build()
    {
        var button = Actor.WithRect("ReturnButton").Add(new Button());
        var window = Actor.WithRect("Window").With(button.Actor);
        window.Add(new Canvas { Order = Order });
        return new Actor(nameof(CallbackLogManager)).With(window).Add(new CallbackLogManager { Window = window, ReturnButton = button });
    }
}
