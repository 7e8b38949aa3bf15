using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>How each item looks.</summary>
static class ItemLooks
{
    static readonly Color orange = Color.Hex("FF8A1F"), teal = Palette.Position(POSITION_ID.CB);

    public static readonly Dictionary<string, ItemLook> All = new()
    {
        ["Icon_ItemZC"] = new(ItemLook.Common, Art("coin-free")),
        ["Icon_ItemuZC_256"] = new(ItemLook.Common, Art("coin-free")),
        ["Icon_ItemZR"] = new(ItemLook.Set, Art("coin-paid")),
        ["Icon_Emblem"] = new(ItemLook.Set, Art("laurel")),
        ["Icon_Heart"] = new(ItemLook.Common, Icon("heart", Palette.Flare500)),

        ["Icon_EnergyBall"] = new(ItemLook.Common, Icon("ball")),
        ["Icon_HighEnergyRed"] = new(ItemLook.Common, Card(POWER_TYPE.Red)),
        ["Icon_HighEnergyBlue"] = new(ItemLook.Common, Card(POWER_TYPE.Blue)),
        ["Icon_HighEnergyYellow"] = new(ItemLook.Common, Card(POWER_TYPE.Yellow)),
        ["Icon_CpBooster"] = new(ItemLook.Set, Icon("boost", Palette.TextOnLight)),
        ["Icon_EasySpike"] = new(ItemLook.Common, Icon("boot")),
        ["Icon_RevengeTicket"] = new(ItemLook.Ticket, Icon("again", Palette.Rival600)),

        ["Icon_SkillNoteRed"] = new(ItemLook.Common, SkillNote(POWER_TYPE.Red)),
        ["Icon_SkillNoteBlue"] = new(ItemLook.Common, SkillNote(POWER_TYPE.Blue)),
        ["Icon_SkillNoteYellow"] = new(ItemLook.Common, SkillNote(POWER_TYPE.Yellow)),
        ["Icon_PositionNoteFW"] = new(ItemLook.Common, PositionNote(POSITION_ID.ST, "flag")),
        ["Icon_PositionNoteMF"] = new(ItemLook.Common, PositionNote(POSITION_ID.CM, "swap")),
        ["Icon_PositionNoteDF"] = new(ItemLook.Common, PositionNote(POSITION_ID.CB, "Defense")),

        ["Icon_LimitBreakBronze"] = Armband(ITEM_RANK_COLOR.Bronze),
        ["Icon_LimitBreakSilver"] = Armband(ITEM_RANK_COLOR.Silver),
        ["Icon_LimitBreakGold"] = Armband(ITEM_RANK_COLOR.Gold),
        ["Icon_LimitBreakPlatinum"] = Armband(ITEM_RANK_COLOR.Platinum),
        ["Icon_LimitBreakBlack"] = Armband(ITEM_RANK_COLOR.Black),
        ["Icon_LimitBreakStar"] = Armband(ITEM_RANK_COLOR.Star),
        ["Icon_LimitBreakRainbow"] = Armband(ITEM_RANK_COLOR.Rainbow),
        ["Icon_LimitBreakUniverse"] = Armband(ITEM_RANK_COLOR.Universe),

        ["Icon_InvitationTicketD"] = Invitation(ABILITY_ID.D),
        ["Icon_InvitationTicketC"] = Invitation(ABILITY_ID.C),
        ["Icon_InvitationTicketB"] = Invitation(ABILITY_ID.B),
        ["Icon_InvitationTicketA"] = Invitation(ABILITY_ID.A),
        ["Icon_InvitationTicketS"] = Invitation(ABILITY_ID.S),

        ["Icon_ExpBoost"] = new(ItemLook.Common, Icon("exp")),
        ["Icon_MotivationCandy"] = new(ItemLook.Common, Icon("candy", orange)),
        ["Icon_ZoneCandy"] = new(ItemLook.Common, Icon("lollipop", teal)),
        ["Icon_MovingCandy"] = new(ItemLook.Common, Icon("candy")),

        ["Icon_EliteSupporter"] = new(ItemLook.Common, Icon("scarf")),
        ["Icon_CheckinPass"] = new(ItemLook.Ticket, Icon("pass", Palette.Rival600)),
        ["Icon_CheckinBoosterBronze"] = Booster(ITEM_RANK_COLOR.Bronze),
        ["Icon_CheckinBoosterSilver"] = Booster(ITEM_RANK_COLOR.Silver),
        ["Icon_CheckinBoosterGold"] = Booster(ITEM_RANK_COLOR.Gold),
        ["Icon_CheckinBoosterPlatinum"] = Booster(ITEM_RANK_COLOR.Platinum),
        ["Icon_CheckinBoosterBlack"] = Booster(ITEM_RANK_COLOR.Black),

        ["Icon_StadiumTicket"] = new(ItemLook.Ticket, Icon("stadium", Palette.Rival600)),
        ["Icon_NameTicket"] = new(ItemLook.Ticket, Icon("edit", Palette.Rival600)),
        ["Icon_BagS"] = new(ItemLook.Common, Larger(Icon("bag"))),
        ["Icon_BagL"] = new(ItemLook.Common, Larger(Icon("trunk"))),
        ["Icon_FriendExtension"] = new(ItemLook.Common, Larger(Icon("locker"))),
        ["Icon_TeamExtension"] = new(ItemLook.Common, Larger(Icon("tactics"))),

        ["Set_Energy"] = new(ItemLook.Set, EnergySet),
        ["Set_Invitation"] = new(ItemLook.Set, Art("ticket")),
        ["Set_Training"] = new(ItemLook.Set, Icon("whistle", orange)),
        ["Set_Singing"] = new(ItemLook.Set, Icon("music", orange)),
        ["Set_RainyDay"] = new(ItemLook.Set, Icon("umbrella", teal))
    };

    public static ItemLook ForKind(ITEM_TYPE type) => type switch
    {
        ITEM_TYPE.NormalBall or ITEM_TYPE.HighEngy => All["Icon_EnergyBall"],
        ITEM_TYPE.CheckinBooster => All["Icon_CheckinBoosterBronze"],
        ITEM_TYPE.InvitationTicket or ITEM_TYPE.PackTicket or ITEM_TYPE.GSBTicket => new(ItemLook.Ticket, Icon("ticket", Palette.Rival600)),
        ITEM_TYPE.Pennant => new(ItemLook.Common, Icon("flag")),
        ITEM_TYPE.TimeWatch => new(ItemLook.Common, Icon("timer")),
        _ => new(ItemLook.Common, Icon("present"))
    };

    static Action<SKCanvas, SKRect> Icon(string name, Color? accent = null) =>
        (canvas, area) => Draw.PaintIcon(canvas, area, name, Palette.TextOnLight, accent ?? Palette.Turf500);

    static Action<SKCanvas, SKRect> Art(string drawing) => (canvas, area) => Drawing.Get(drawing).Paint(canvas, area);

    static Action<SKCanvas, SKRect> Card(POWER_TYPE power) => (canvas, area) => Draw.PaintEnergyCard(canvas, area.Inset(-area.Width * 0.03f), power, 1);

    static ItemLook Invitation(ABILITY_ID rank) => new(ItemLook.Ticket, Icon("ticket", Palette.Rival600), rank);

    /// <summary>A ticket with the sign of its energy.</summary>
    static Action<SKCanvas, SKRect> SkillNote(POWER_TYPE power) => (canvas, area) =>
    {
        Draw.PaintIcon(canvas, area, "ticket", Palette.TextOnLight, Color.Clear);
        Draw.PaintMark(canvas, area.Inset(area.Width * 0.325f), power, Palette.Energy(power).Base);
    };

    /// <summary>A notebook in the colour of a part of the team.</summary>
    static Action<SKCanvas, SKRect> PositionNote(POSITION_ID position, string sign) => (canvas, area) =>
    {
        Draw.PaintIcon(canvas, area, "note", Palette.TextOnLight, Color.Clear);
        var page = SKRect.Create(area.Left + area.Width * 0.355f, area.Top + area.Height * 0.31f, area.Width * 0.38f, area.Height * 0.38f);
        Draw.PaintIcon(canvas, page, sign, Palette.Position(position), Palette.Position(position));
    };

    static ItemLook Armband(ITEM_RANK_COLOR rank)
    {
        var onDark = rank is ITEM_RANK_COLOR.Black or ITEM_RANK_COLOR.Universe;
        return new(BoosterRank.Tile(rank), (canvas, area) =>
        {
            canvas.Save();
            canvas.Fit(area, 24, 24);
            using var band = SKPath.ParseSvgPathData("M3.2 7.4c5.6 2.5 12 2.5 17.6 0v9.2c-5.6 2.5-12 2.5-17.6 0z");
            canvas.Fill(band, BoosterRank.Metal(rank));
            canvas.Restore();
            Draw.PaintIcon(canvas, area, "armband", onDark ? Palette.Chalk0 : Palette.TextOnLight, Palette.Chalk0);
        });
    }

    static ItemLook Booster(ITEM_RANK_COLOR rank) => new(BoosterRank.Tile(rank), (canvas, area) => PaintBooster(canvas, area, rank));

    public static void PaintBooster(SKCanvas canvas, SKRect area, ITEM_RANK_COLOR rank)
    {
        var (middle, radius) = (area.Middle(), area.Width * 0.48f);
        canvas.FillCircle(middle, radius, Palette.Chalk0);
        canvas.FillCircle(middle, radius * 0.94f, BoosterRank.Metal(rank));
        Draw.PaintIcon(canvas, area.Inset(area.Width * 0.22f), "boost", Palette.Chalk0, Palette.Chalk0);
    }

    /// <summary>Room for more: with a plus in a turf disc.</summary>
    static Action<SKCanvas, SKRect> Larger(Action<SKCanvas, SKRect> thing) => (canvas, area) =>
    {
        thing(canvas, area);
        var corner = new SKPoint(area.Right - area.Width * 0.06f, area.Top + area.Height * 0.1f);
        canvas.FillCircle(corner, area.Width * 0.19f, Palette.Chalk0);
        canvas.FillCircle(corner, area.Width * 0.16f, Palette.Turf500);
        Draw.PaintIcon(canvas, Strokes.Around(corner, area.Width * 0.14f), "plus", Palette.TextOnTurf, Palette.TextOnTurf);
    };

    static void EnergySet(SKCanvas canvas, SKRect area)
    {
        var size = area.Width * 0.72f;
        void At(float x, float y, float scale, POWER_TYPE power) =>
            Draw.PaintEnergyCard(canvas, SKRect.Create(area.MidX + x * area.Width - size * scale / 2, area.MidY + y * area.Height - size * scale / 2, size * scale, size * scale), power, 1);
        At(-0.33f, 0.17f, 0.92f, POWER_TYPE.Red);
        At(0.33f, 0.17f, 0.92f, POWER_TYPE.Blue);
        At(0, -0.08f, 1.1f, POWER_TYPE.Yellow);
    }
}
