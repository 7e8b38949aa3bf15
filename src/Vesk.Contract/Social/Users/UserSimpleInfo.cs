namespace Vesk.Contract;

public partial class UserSimpleInfo : UserBase;
